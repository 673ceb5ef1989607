export const UpdateCurrentUserEmailScreenContainer = () => null
