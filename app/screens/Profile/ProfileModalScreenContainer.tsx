export const ProfileModalScreenContainer = () => null
