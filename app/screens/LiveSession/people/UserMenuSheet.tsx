export const UserMenuSheet = () => null
