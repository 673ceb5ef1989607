export const UpdateCurrentUserPasswordScreenContainer = () => null
