export const ProfileUserListingsScreenContainer = () => null
