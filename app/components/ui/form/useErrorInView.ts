import { useEffect, useRef } from 'react'
import type { KeyboardScroll } from '../../../device/input/KeyboardScroll'

/** Goes to the form's scroll view, whose end comes into view whenever something went wrong: there a banner says what. */
export function useErrorInView(error: unknown) {
  const scroll = useRef<React.ComponentRef<typeof KeyboardScroll>>(null)
  useEffect(() => {
    if (!error) return
    // Once the banner is there to be scrolled to.
    const timer = setTimeout(() => scroll.current?.scrollToEnd(), 200)
    return () => clearTimeout(timer)
  }, [error])
  return scroll
}
