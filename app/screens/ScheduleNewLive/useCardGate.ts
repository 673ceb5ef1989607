import { useState } from 'react'
import { useOnceInFront } from '../../components/ui/hooks/useOnceInFront.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectMayPlanShow } from '../../store/live/hostSelectors.ts'

/**
 * Lets a show through once its host has a card. Then the one that waited goes by itself, unless somebody has changed it
 * since they pressed: `changes` tells.
 */
export function useCardGate(changes: number, send: () => void) {
  const isOpen = useSelector(selectMayPlanShow)
  const [isAsking, setIsAsking] = useState(false)
  const [waiting, setWaiting] = useState<number>()
  useOnceInFront(isOpen && waiting === changes, () => {
    setIsAsking(false)
    setWaiting(undefined)
    send()
  })
  return {
    pass() {
      if (isOpen) return send()
      setWaiting(changes)
      setIsAsking(true)
    },
    sheet: { isOpen: isAsking && !isOpen, close: () => setIsAsking(false) },
  }
}
