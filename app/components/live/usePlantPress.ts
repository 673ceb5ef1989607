import { useState } from 'react'
import { useSettled } from '../ui/hooks/useSettled.ts'

/**
 * For buttons that change what everybody in a show sees. Whoever sells while they talk presses without looking: what has
 * only just come up was not meant, and neither is a second press before the first has gone out.
 */
export function usePlantPress(act: () => Promise<unknown>) {
  const isSettled = useSettled(true)
  const [isOnItsWay, setIsOnItsWay] = useState(false)
  const press = async () => {
    if (!isSettled || isOnItsWay) return
    setIsOnItsWay(true)
    await act()
    setIsOnItsWay(false)
  }
  return { loading: isOnItsWay, onPress: () => void press() }
}
