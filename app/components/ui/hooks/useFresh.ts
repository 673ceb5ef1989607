import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { now } from '../../../device/clock'
import { retryLater } from '../../../device/lifecycle/retryLater'
import { quietly } from '../../../store/quietly.ts'
import { useKeepTrying } from './useKeepTrying.ts'

interface Pace {
  /** How often it is read while somebody looks, in milliseconds. */
  readonly every: number
  /** Whoever comes back within this time finds it as they left it. */
  readonly holds?: number
  /** Nothing is replaced under somebody's eyes, however old: `holds` counts from when they last looked. */
  readonly isKept?: boolean
  /** Why it did not come: it is asked for again after seconds, then less and less often. */
  readonly error?: unknown
  /** The same of a list, for which `ListStates` asks again. */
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
  { every, holds = 0, isKept = false, error = null, hasFailed = Boolean(error), isRead = false }: Pace,
) {
  const last = useRef<{ read?: () => void; at: number }>({ at: 0 })
  const isLacking = useRef(hasFailed)
  useEffect(() => {
    isLacking.current = hasFailed
  }, [hasFailed])

  useFocusEffect(
    useCallback(() => {
      const look = () => {
        const isFirst = last.current.read !== read
        // The clock may have been put back since.
        const isFresh = isFirst ? isRead : Math.abs(now() - last.current.at) < holds
        if (!isFresh || isLacking.current) {
          last.current = { read, at: now() }
          read()
        } else if (isFirst || isKept) last.current = { read, at: now() }
      }
      let stop = () => {}
      const wait = () => {
        stop = retryLater(every, occasion => {
          // What is lacking has tries of its own.
          if (!isLacking.current) {
            if (occasion === 'press') look()
            else quietly(look)
          }
          wait()
        })
      }
      look()
      wait()
      return () => stop()
    }, [read, every, holds, isKept, isRead]),
  )
  useKeepTrying(error, read)
}
