/** From the bare address, since a link that was opened once should not open again. */
export const restartApp = () => location.replace('/')
