import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'

/** Long enough for a link that started the app to open its screen over this one. */
const moment = 50

/** False until somebody looks at the screen: what it shows must not hold up the one that covers it. */
export function useIsSeen() {
  const [isSeen, setIsSeen] = useState(false)
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => setIsSeen(true), moment)
      return () => clearTimeout(timer)
    }, []),
  )
  return isSeen
}
