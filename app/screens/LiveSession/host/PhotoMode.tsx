export const PhotoMode = () => null
