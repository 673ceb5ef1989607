export const MyFeedScreenContainer = () => null
