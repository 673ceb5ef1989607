/** Browsers leave this to the keys and the glass. */
export const handleHaptic = () => {}
