import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useBroadcast } from '../../components/live/channel/useRoom.ts'
import { retryLater } from '../../device/lifecycle/retryLater'

/** Tells whoever is in the room already that they moderate the show now, or no longer. */
export function useModeratorNews(ids: readonly string[]) {
  const broadcast = useBroadcast()
  // Only the screen in front is on the channel.
  const isFocused = useIsFocused()
  const present = ids.join()
  const [told, setTold] = useState(present)

  useEffect(() => {
    if (!isFocused || present === told) return
    const [now, before] = [present, told].map(list => list.split(',').filter(Boolean)) as [string[], string[]]
    const added = now.filter(id => !before.includes(id))
    const removed = before.filter(id => !now.includes(id))
    const tell = async () => {
      const wentOut = await Promise.all([
        added.length === 0 || broadcast('users', { action: 'add-moderator', users: added }),
        removed.length === 0 || broadcast('users', { action: 'rm-moderator', users: removed }),
      ])
      if (wentOut.every(Boolean)) setTold(present)
      else stop = retryLater(2000, tell)
    }
    // The channel opens along with the screen.
    let stop = retryLater(0, tell)
    return () => stop()
  }, [broadcast, isFocused, present, told])
}
