export const SettingsMenuContainer = () => null
