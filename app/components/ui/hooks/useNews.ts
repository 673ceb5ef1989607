import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useSelector } from '../../../store/hooks.ts'
import type { RootState } from '../../../store/root.ts'

/** Calls back when a badge has grown, as soon as somebody looks at the screen: there is something to read. */
export function useNews(selectBadge: (state: RootState) => number | undefined, read: () => void) {
  const isInFront = useIsFocused()
  const badge = useSelector(selectBadge) ?? 0
  const last = useRef(badge)
  useEffect(() => {
    const hasGrown = badge > last.current
    if (hasGrown && !isInFront) return
    last.current = badge
    if (hasGrown) read()
  }, [badge, isInFront, read])
}
