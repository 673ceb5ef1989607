import type { ViewProps } from 'react-native'
import { KeyboardAvoidingView } from 'react-native-keyboard-controller'
import { isAndroid } from '../platform'
import { barHeight } from './KeyboardBar'

export interface KeyboardRoomProps extends ViewProps {
  /** How much at the bottom only keeps clear of an iPhone's edge: the keyboard may cover it. */
  edge?: number
  /** There is a `KeyboardBar` above the keyboard. */
  hasBar?: boolean
}

/** Ends above the keyboard: a list that is too short to scroll could not be drawn out from behind it. */
export const KeyboardRoom = ({ edge = 0, hasBar = false, ...props }: KeyboardRoomProps) => (
  <KeyboardAvoidingView
    behavior="padding"
    keyboardVerticalOffset={(hasBar ? barHeight : 0) - (isAndroid ? 0 : edge)}
    {...props}
  />
)
