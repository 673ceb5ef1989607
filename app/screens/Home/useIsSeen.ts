import { useFocusEffect } from '@react-navigation/native'
import { startTransition, useCallback, useState } from 'react'

/** Meanwhile the splash fades away, and a link that started the app opens its screen. */
const moment = 250

/**
 * False until somebody looks at the screen. What waits for it holds up neither the first tap
 * nor a screen that covers this one from the start.
 */
export function useIsSeen() {
  const [isSeen, setIsSeen] = useState(false)
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => startTransition(() => setIsSeen(true)), moment)
      return () => clearTimeout(timer)
    }, []),
  )
  return isSeen
}
