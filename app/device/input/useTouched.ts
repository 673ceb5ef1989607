import { useRef } from 'react'

/** Whether somebody has laid a finger on a list or page since it opened; it hears of that through `sensor`. */
export function useTouched() {
  const isTouched = useRef(false)
  const onTouchStart = () => {
    isTouched.current = true
  }
  return { isTouched, sensor: { onTouchStart } }
}
