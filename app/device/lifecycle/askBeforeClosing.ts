/** Phones close apps without asking. */
export const askBeforeClosing = () => () => {}
