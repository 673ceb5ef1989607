export const DropOffMapScreen = () => null
