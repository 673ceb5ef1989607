export const LiveHostInfo = () => null
