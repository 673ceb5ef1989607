import { StyleSheet, type ViewProps } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { KeyboardProvider } from 'react-native-keyboard-controller'

/** What a phone's gestures and keyboard need around the app. */
export const PhoneRoot = ({ children }: Pick<ViewProps, 'children'>) => (
  <GestureHandlerRootView style={styles.fill}>
    <KeyboardProvider>{children}</KeyboardProvider>
  </GestureHandlerRootView>
)

const styles = StyleSheet.create({ fill: { flex: 1 } })
