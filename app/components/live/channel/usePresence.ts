import { useEffect, useMemo, useState } from 'react'
import { audienceOf } from '../../../domain/live/audience.ts'
import { isHostIn } from './roomOf.ts'
import { useRoom } from './useRoom.ts'

/** Devices come back within this time when only their connection was lost. */
const grace = 500

/** Whether something has been so for a while. */
function useLasting(isSo: boolean) {
  const [isLasting, setIsLasting] = useState(false)
  useEffect(() => {
    if (!isSo) return
    const timer = setTimeout(() => setIsLasting(true), grace)
    return () => {
      clearTimeout(timer)
      setIsLasting(false)
    }
  }, [isSo])
  return isSo && isLasting
}

export function useHasGuest() {
  const isMissing = useRoom(
    ({ present, guest }) => !!present && !!guest && !present.flat().some(({ userId }) => userId === guest.userId),
  )
  const hasGuest = useRoom(({ guest }) => !!guest)
  return !useLasting(isMissing) && hasGuest
}

/** Whether those are there without whom a show looks otherwise; nobody is missed before it is known who is there. */
export function usePresence() {
  const hostJoined = useRoom(({ hasSeenHost = false }) => hasSeenHost)
  const isHostMissing = useRoom(({ present }) => !!present && !isHostIn(present))
  return { hostJoined, hasHost: !useLasting(isHostMissing), hasGuest: useHasGuest() }
}

const nobody: readonly never[] = []

/** Everybody who is there. It changes whenever somebody comes or goes. */
export function useAudience() {
  const present = useRoom(room => room.present) ?? nobody
  const users = useMemo(() => audienceOf(present), [present])
  return { users, numberOfViewers: present.length }
}
