export const MembershipMySubscriptionScreenContainer = () => null
