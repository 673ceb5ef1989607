import type { ViewProps } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'

/** What the phone's own gestures need around them. */
export const GestureRoot = (props: ViewProps) => <GestureHandlerRootView {...props} />
