import { useEffect, useRef } from 'react'

const signs = ['pointerdown', 'wheel', 'keydown'] as const

/** Whether somebody has done anything since a page opened: a key or the wheel moves it as well as a finger. */
export function useTouched() {
  const isTouched = useRef(false)
  useEffect(() => {
    const notice = () => {
      isTouched.current = true
    }
    for (const sign of signs) window.addEventListener(sign, notice, { capture: true, passive: true })
    return () => {
      for (const sign of signs) window.removeEventListener(sign, notice, true)
    }
  }, [])
  return { isTouched, sensor: {} }
}
