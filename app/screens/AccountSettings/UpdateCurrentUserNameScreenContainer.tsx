export const UpdateCurrentUserNameScreenContainer = () => null
