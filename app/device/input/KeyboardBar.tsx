import { KEYBOARD_HAS_ROUNDED_CORNERS, KeyboardToolbar } from 'react-native-keyboard-controller'
import { isAndroid } from '../platform'

export interface KeyboardBarProps {
  text: string
  color: string
  background: string
}

/** Above a keyboard with round corners it floats. */
export const barHeight = isAndroid ? 0 : KEYBOARD_HAS_ROUNDED_CORNERS ? 53 : 42

/** Above the keyboard of an iPhone, which has no back button: closes it. */
export const KeyboardBar = ({ text, color, background }: KeyboardBarProps) => {
  if (isAndroid) return null
  const look = { primary: color, disabled: color, ripple: color, background }
  return (
    <KeyboardToolbar theme={{ light: look, dark: look }}>
      <KeyboardToolbar.Done text={text} />
    </KeyboardToolbar>
  )
}
