import { createContext, use } from 'react'
import type { View } from 'react-native'

/** What the frame of a field tells the control inside of it. */
interface Framed {
  readonly label?: string
  readonly error?: string
  readonly errorId: string
  /** What somebody is led to who is to mend the field. */
  readonly control: React.RefObject<React.ComponentRef<typeof View> | null>
  readonly setIsInUse: (isInUse: boolean) => void
}
export const FramedContext = createContext<Framed | null>(null)

/** What the control of a field needs to know of its frame. */
export const useFramed = () => {
  const framed = use(FramedContext)
  const { label, error, errorId } = framed ?? {}
  return {
    label,
    isWrong: Boolean(error),
    control: framed?.control,
    /** What screen readers say: the label, and what is wrong. Phones read it out themselves, browsers find it by its id. */
    naming: { 'aria-label': label, accessibilityHint: error, 'aria-describedby': error ? errorId : undefined },
    focusing: {
      onFocus: () => framed?.setIsInUse(true),
      onBlur: () => framed?.setIsInUse(false),
    },
    /** The frame's line shows where one is, in place of an outline; inline, since the page has a rule for all outlines. */
    focusStyle: framed && { outlineWidth: 0 },
  }
}
