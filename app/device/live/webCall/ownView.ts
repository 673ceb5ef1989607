/** Where the page shows this device's own picture. */
export const ownView: { current: HTMLVideoElement | null } = { current: null }
