import { useState } from 'react'
import { useEntry } from '../../components/live/channel/useEntry.ts'
import { useHasStarted } from '../../components/live/channel/useHasStarted.ts'
import { useStay } from '../../components/live/channel/useStay.ts'
import { useTutorial } from '../../components/live/useTutorial.ts'
import { Room } from './Room.tsx'
import { RoomWaiting } from './RoomWaiting.tsx'

export const ViewerRoom = ({ liveId }: { liveId: string }) => {
  useStay(liveId)
  useEntry(liveId)
  useTutorial('show_viewer_live_session_tutorial')
  // Whoever comes too early is never in the room: nobody sees them there, and they follow nobody by it.
  const hasStarted = useHasStarted(liveId)
  const [isIn, setIsIn] = useState(false)
  if (hasStarted && !isIn) setIsIn(true)
  return hasStarted === false && !isIn ? <RoomWaiting /> : <Room liveId={liveId} />
}
