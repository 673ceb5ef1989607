import { useState } from 'react'
import { useSelector } from '../../store/hooks.ts'
import { incomingSubTab, type SubTab } from './subTabs.ts'

/** The tab that is open. Whoever has looked at past shows and then planned one comes back to where that stands. */
export function useSubTab() {
  const planned = useSelector(({ liveScreen }) => liveScreen.myLives.planned)
  const [{ subTab, seen }, setOpen] = useState<{ subTab: SubTab; seen?: string }>({
    subTab: incomingSubTab,
    seen: planned,
  })
  if (planned !== seen) setOpen({ subTab: incomingSubTab, seen: planned })
  return [subTab, (subTab: SubTab) => setOpen({ subTab, seen })] as const
}
