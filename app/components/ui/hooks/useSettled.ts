import { useEffect, useRef, useState } from 'react'

/** The second tap of a quick pair comes within this time. */
const moment = 300

/** False until something has lain on top for a moment: a second tap is still meant for what was there before. */
export function useSettled(isOnTop: boolean) {
  const [isSettled, setIsSettled] = useState(false)
  const due = useRef<number>(undefined)
  // Without a list of what it depends on: where one screen closes and another opens at once, React drops the effects of
  // the drawing that sees it first, and would take the next one for the same.
  useEffect(() => {
    if (isSettled === isOnTop) {
      due.current = undefined
      return
    }
    // Being drawn again meanwhile puts nothing off.
    due.current ??= performance.now() + (isOnTop ? moment : 0)
    const timer = setTimeout(() => setIsSettled(isOnTop), Math.max(0, due.current - performance.now()))
    return () => clearTimeout(timer)
  })
  return isOnTop && isSettled
}
