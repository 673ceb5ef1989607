export const PrivacyPolicyScreenContainer = () => null
