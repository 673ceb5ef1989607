import type { ComponentProps } from 'react'
import { KeyboardAwareScrollView, KeyboardToolbar } from 'react-native-keyboard-controller'
import { isAndroid } from '../platform'

/** Room for the line below a field, and for what is wrong with it. */
const clearance = 48
const barHeight = 42

type Props = ComponentProps<typeof KeyboardAwareScrollView> & {
  /** For long forms: iPhones, which have no back button, get a bar above the keyboard that closes it. */
  bar?: { text: string; color: string; background: string }
}

/** A form scrolls so that the keyboard never hides the field in use. */
export const KeyboardScroll = ({ bar, ...rest }: Props) => {
  // Whoever was led to a mistake meanwhile stays there when the keyboard goes.
  const props = { disableScrollOnKeyboardHide: true, ...rest }
  if (isAndroid || !bar) return <KeyboardAwareScrollView bottomOffset={clearance} {...props} />

  const look = { primary: bar.color, disabled: bar.color, ripple: bar.color, background: bar.background }
  return (
    <>
      <KeyboardAwareScrollView bottomOffset={clearance + barHeight} {...props} />
      <KeyboardToolbar theme={{ light: look, dark: look }}>
        <KeyboardToolbar.Done text={bar.text} />
      </KeyboardToolbar>
    </>
  )
}
