export const LiveAudienceSheet = () => null
