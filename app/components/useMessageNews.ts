import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { selectMessagesBadge } from '../store/currentUserSelectors.ts'
import { useSelector } from '../store/hooks.ts'

/** Calls back when the badge of messages grows while somebody looks at the screen: there is something to read. */
export function useMessageNews(read: () => void) {
  const isInFront = useIsFocused()
  const badge = useSelector(selectMessagesBadge) ?? 0
  const last = useRef(badge)
  useEffect(() => {
    const hasGrown = badge > last.current
    last.current = badge
    if (hasGrown && isInFront) read()
  }, [badge, isInFront, read])
}
