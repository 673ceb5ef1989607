export const FollowSellerButton = (_: { userId: string }) => null
