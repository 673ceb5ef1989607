import { useEffect, useState } from 'react'

/** Longer than a finger needs that is already on its way. */
const moment = 400

/** False for a moment after something has changed: what moves under a finger is not what that meant. */
export function useStill(place: string) {
  const [last, setLast] = useState(place)
  useEffect(() => {
    const timer = setTimeout(() => setLast(place), moment)
    return () => clearTimeout(timer)
  }, [place])
  return last === place
}
