export const MembershipScreenContainer = () => null
