export const LiveStatusBadges = () => null
