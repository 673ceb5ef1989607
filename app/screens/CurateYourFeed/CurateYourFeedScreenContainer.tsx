export const CurateYourFeedScreenContainer = () => null
