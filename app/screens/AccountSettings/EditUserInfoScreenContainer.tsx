export const EditUserInfoScreenContainer = () => null
