export const AskListingInformationScreenContainer = () => null
