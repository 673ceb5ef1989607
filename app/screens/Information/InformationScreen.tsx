export const InformationScreen = () => null
