import type { StyleProp, ViewProps, ViewStyle } from 'react-native'
import { KeyboardAvoidingView } from 'react-native-keyboard-controller'
import { IsLifted } from './isLifted.ts'
import { barHeight } from './KeyboardBar'

export interface KeyboardRoomProps extends Omit<ViewProps, 'style'> {
  /** The padding at its bottom is the keyboard's. */
  style?: StyleProp<ViewStyle & { paddingBottom?: never }>
  /** How much at the bottom only keeps clear of the phone's edge: the keyboard may cover it. */
  edge?: number
  /** There is a `KeyboardBar` above the keyboard. */
  hasBar?: boolean
}

/** Ends above the keyboard: a list that is too short to scroll could not be drawn out from behind it. */
export const KeyboardRoom = ({ edge = 0, hasBar = false, ...props }: KeyboardRoomProps) => (
  <IsLifted value={true}>
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={(hasBar ? barHeight : 0) - edge} {...props} />
  </IsLifted>
)
