import type { ViewProps } from 'react-native'
import { KeyboardAvoidingView } from 'react-native-keyboard-controller'

/** Ends above the keyboard: a list that is too short to scroll could not be drawn out from behind it. */
export const KeyboardRoom = (props: ViewProps) => <KeyboardAvoidingView behavior="padding" {...props} />
