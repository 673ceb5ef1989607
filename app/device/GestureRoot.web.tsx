import { View, type ViewProps } from 'react-native'

/** In the browser no screen uses the phone's gesture engine yet, and it is heavy. */
export const GestureRoot = (props: ViewProps) => <View {...props} />
