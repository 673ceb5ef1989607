import { useEffect, useState } from 'react'
import { whileInFront } from '../../../device/lifecycle/inFront'

/** False while somebody has left the app for another one. */
export function useIsInFront() {
  const [isInFront, setIsInFront] = useState(true)
  useEffect(
    () =>
      whileInFront(() => {
        setIsInFront(true)
        return () => setIsInFront(false)
      }),
    [],
  )
  return isInFront
}
