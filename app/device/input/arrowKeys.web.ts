import { useEffect, useEffectEvent } from 'react'

/** Left and right turn what fills the whole page, wherever in it the focus is. */
export function useArrowKeys(turn: (by: 1 | -1) => void) {
  const onKey = useEffectEvent(turn)
  useEffect(() => {
    const press = ({ key, altKey, ctrlKey, metaKey }: KeyboardEvent) => {
      // With these, browsers leave the page or move a window.
      if (altKey || ctrlKey || metaKey) return
      if (key === 'ArrowLeft') onKey(-1)
      if (key === 'ArrowRight') onKey(1)
    }
    window.addEventListener('keydown', press)
    return () => window.removeEventListener('keydown', press)
  }, [])
}
