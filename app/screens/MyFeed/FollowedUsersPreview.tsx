export const FollowedUsersPreview = () => null
