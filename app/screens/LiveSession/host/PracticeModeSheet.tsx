export const PracticeModeSheet = () => null
