export const TermsOfServicesScreenContainer = () => null
