import type { ScrollViewProps } from 'react-native'
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller'

/** Room for the line below a field, and for what is wrong with it. */
const clearance = 48

/** A form scrolls so that the keyboard never hides the field in use. */
export const KeyboardScroll = (props: ScrollViewProps) => (
  <KeyboardAwareScrollView bottomOffset={clearance} {...props} />
)
