import { type ComponentProps, use } from 'react'
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller'
import { barHeight, KeyboardBar, type KeyboardBarProps } from './KeyboardBar'
import { IsLifted } from './isLifted.ts'
import { LiftedScroll } from './LiftedScroll.tsx'

/** Room for the line below a field, and for what is wrong with it. */
const clearance = 48

type Props = ComponentProps<typeof KeyboardAwareScrollView> & {
  /** For long forms. */
  bar?: KeyboardBarProps
}

/** A form scrolls so that the keyboard never hides the field in use. */
export const KeyboardScroll = ({ bar, ...rest }: Props) => {
  if (use(IsLifted)) return <LiftedScroll {...rest} />
  return (
    <>
      {/* Whoever was led to a mistake meanwhile stays there when the keyboard goes. */}
      <KeyboardAwareScrollView disableScrollOnKeyboardHide bottomOffset={clearance + (bar ? barHeight : 0)} {...rest} />
      {bar && <KeyboardBar {...bar} />}
    </>
  )
}
