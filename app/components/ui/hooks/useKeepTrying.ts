import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { pauseAfter } from '../../../device/lifecycle/keepTrying'
import { retryLater } from '../../../device/lifecycle/retryLater'
import { quietly } from '../../../store/quietly.ts'
import { useSteady } from './useSteady.ts'

/**
 * Asks again while somebody looks for what a screen could not have, less and less often; `error` is that of the last try,
 * another object each time, or undefined while one runs. What the screen says of it stays meanwhile.
 */
export function useKeepTrying(error: unknown, ask: () => void) {
  const pause = useRef(0)
  const again = useSteady(ask)
  useFocusEffect(
    useCallback(() => {
      if (error === undefined) return
      pause.current = error ? pauseAfter(pause.current) : 0
      if (error) return retryLater(pause.current, occasion => (occasion === 'press' ? again() : quietly(again)))
    }, [again, error]),
  )
}
