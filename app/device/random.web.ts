/** Browsers have one. */
export function installRandomSource() {}
