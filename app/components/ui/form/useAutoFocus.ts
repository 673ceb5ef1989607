import { createContext, use, useEffect, useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { callsKeyboardAtOnce } from '../../../device/platform'

/** Whether the overlay around a field is there by now; a page always is. */
export const HasArrived = createContext(true)

/** Puts somebody into a field at once, or, where no keyboard would come for it yet, as soon as one does. */
export function useAutoFocus(isAsked = false) {
  const field = useRef<React.ComponentRef<typeof TextInput>>(null)
  const hasArrived = use(HasArrived)
  const [isLater] = useState(isAsked && !hasArrived && !callsKeyboardAtOnce)
  useEffect(() => {
    if (isLater && hasArrived) field.current?.focus()
  }, [isLater, hasArrived])
  return { field, autoFocus: isAsked && !isLater }
}
