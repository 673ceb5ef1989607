import { useWindowDimensions } from 'react-native'

/** Whether little fits beside each other: a browser that shows everything at twice its size has half of its width left. */
export const useIsNarrow = () => useWindowDimensions().width < 280
