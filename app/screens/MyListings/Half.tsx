import { useWindowDimensions, View } from 'react-native'

/** Takes half the width of the window: two plants are in sight at once. */
export const Half = ({ children }: { children: React.ReactNode }) => (
  <View style={{ width: useWindowDimensions().width / 2 }}>{children}</View>
)
