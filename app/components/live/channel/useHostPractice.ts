import { useState } from 'react'
import { useHasStarted } from './useHasStarted.ts'

/**
 * Before its start a show is practised, and afterwards where its host asks for that. Once on air, a host stays there,
 * whatever becomes of the date. Undefined until the show is known: nobody is to go on air by mistake.
 */
export function useHostPractice(liveId: string, shouldKeepPracticeMode = false): boolean | undefined {
  const hasStarted = useHasStarted(liveId)
  const [isOnAir, setIsOnAir] = useState(false)
  if (hasStarted && !shouldKeepPracticeMode && !isOnAir) setIsOnAir(true)

  return hasStarted === undefined ? undefined : !isOnAir
}
