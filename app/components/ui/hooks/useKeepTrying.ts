import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { pauseAfter } from '../../../device/lifecycle/keepTrying'
import { retryLater } from '../../../device/lifecycle/retryLater'
import { REQUEST_TIMEOUT } from '../../../domain/within.ts'
import { quietly } from '../../../store/quietly.ts'
import { useSteady } from './useSteady.ts'

/** In milliseconds: longer than any request takes. */
const afterAnyAnswer = 2 * REQUEST_TIMEOUT

/**
 * Asks again while somebody looks for what a screen could not have, less and less often; `error` is that of the last try,
 * another object each time. What the screen says of it stays meanwhile.
 */
export function useKeepTrying(error: unknown, ask: () => void) {
  const pause = useRef(0)
  const again = useSteady(ask)
  useFocusEffect(
    useCallback(() => {
      pause.current = error ? pauseAfter(pause.current) : 0
      if (!error) return
      let stop: () => void
      const wait = (ms: number) => {
        stop = retryLater(ms, occasion => {
          // A try may get no answer for long: whoever comes back or presses meanwhile has another one at once.
          wait(afterAnyAnswer)
          if (occasion === 'press') again()
          else quietly(again)
        })
      }
      wait(pause.current)
      return () => stop()
    }, [again, error]),
  )
}
