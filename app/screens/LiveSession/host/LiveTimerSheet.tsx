export const LiveTimerSheet = () => null
