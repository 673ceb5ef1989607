/** Browsers tell nobody; what they read out stays where it is while something scrolls. */
export const useScreenReader = () => false
