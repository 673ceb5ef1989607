import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { now } from '../../../device/clock'
import { retryLater } from '../../../device/lifecycle/retryLater'

interface Pace {
  /** How often it is read while somebody looks, in milliseconds. */
  readonly every: number
  /** Whoever comes back within this time finds it as they left it. */
  readonly holds?: number
  /** Nothing is replaced under somebody's eyes, however old: `holds` counts from when they last looked. */
  readonly isKept?: boolean
  /** What did not come is asked for at the next chance, however short ago that was. */
  readonly hasFailed?: boolean
  /** Whatever opened the screen has read it, too. */
  readonly isRead?: boolean
}

/**
 * Keeps up to date what a screen shows: reads it whenever the screen comes into view, the app or its connection comes
 * back, or somebody asks for another try (`retryNow`), and every so often in between. Another `read` is called at once.
 */
export function useFresh(
  read: () => void,
  { every, holds = 0, isKept = false, hasFailed = false, isRead = false }: Pace,
) {
  const last = useRef<{ read?: () => void; at: number; hasFailed: boolean }>({ at: 0, hasFailed })
  useEffect(() => {
    last.current.hasFailed = hasFailed
  }, [hasFailed])

  useFocusEffect(
    useCallback(() => {
      let stop = () => {}
      const look = () => {
        const isFirst = last.current.read !== read
        // The clock may have been put back since.
        const isFresh = isFirst ? isRead : Math.abs(now() - last.current.at) < holds
        if (!isFresh || last.current.hasFailed) {
          last.current = { read, at: now(), hasFailed: false }
          read()
        } else if (isFirst || isKept) last.current = { ...last.current, read, at: now() }
        stop = retryLater(every, look)
      }
      look()
      return () => stop()
    }, [read, every, holds, isKept, isRead]),
  )
}
