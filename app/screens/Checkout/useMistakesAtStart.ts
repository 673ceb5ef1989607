import { useEffect, useEffectEvent } from 'react'

/** A saved address that stays on screen says at once what keeps it there. */
export function useMistakesAtStart(check: () => void, isSaved: boolean) {
  const tell = useEffectEvent(() => isSaved && check())
  useEffect(() => void tell(), [])
}
