export const UpdateCurrentUserBioScreenContainer = () => null
