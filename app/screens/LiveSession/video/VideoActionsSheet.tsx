export const VideoActionsSheet = () => null
