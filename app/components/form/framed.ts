import { createContext, use } from 'react'

/** What the frame of a field tells the control inside of it. */
interface Framed {
  readonly label?: string
  readonly error?: string
  readonly errorId: string
  readonly setIsTyping: (isTyping: boolean) => void
}
export const FramedContext = createContext<Framed | null>(null)

/** What screen readers say of the control: the label of its field, and what is wrong with it. */
export const useFramed = () => {
  const { label, error, errorId, setIsTyping } = use(FramedContext) ?? {}
  const naming = {
    'aria-label': label,
    // Phones read it out themselves, browsers find it by its id.
    accessibilityHint: error,
    'aria-describedby': error ? errorId : undefined,
  }
  return { label, isWrong: Boolean(error), naming, setIsTyping }
}
