export const UpdateLanguageScreenContainer = () => null
