import { useEffect, useMemo, useState } from 'react'
import { whileInFront } from '../../../device/lifecycle/inFront'
import { audienceOf } from '../../../domain/live/audience.ts'
import { isHostIn, type RoomState } from './roomOf.ts'
import { useRoom } from './useRoom.ts'

/** Devices come back within this time when only their connection was lost. */
const grace = 500
/** A show waits so long for its host, in milliseconds. */
export const hostPatience = 5 * 60_000

/** Whether something has been so for that many milliseconds. Whoever comes back to the app has yet to hear how it is now. */
export function useIsLasting(isSo: boolean, pause: number) {
  const [isLasting, setIsLasting] = useState(false)
  useEffect(() => {
    if (!isSo) return
    return whileInFront(() => {
      const timer = setTimeout(() => setIsLasting(true), pause)
      return () => {
        clearTimeout(timer)
        setIsLasting(false)
      }
    })
  }, [isSo, pause])
  return isSo && isLasting
}

/** Whether somebody has been missing for a while, as far as this device can tell. */
const useIsGone = (isMissing: (present: NonNullable<RoomState['present']>, guest: RoomState['guest']) => boolean) =>
  useIsLasting(
    useRoom(({ present, guest, isCutOff }) => !!present && !isCutOff && isMissing(present, guest)),
    grace,
  )

export function useHasGuest() {
  const isGone = useIsGone((present, guest) => !!guest && !present.flat().some(({ userId }) => userId === guest.userId))
  const hasGuest = useRoom(({ guest }) => !!guest)
  return !isGone && hasGuest
}

/** Whether those are there without whom a show looks otherwise; nobody is missed before it is known who is there. */
export function usePresence() {
  const hostJoined = useRoom(({ hasSeenHost = false }) => hasSeenHost)
  const isHostGone = useIsGone(present => !isHostIn(present))
  return { hostJoined, hasHost: !isHostGone, hasGuest: useHasGuest() }
}

const nobody: readonly never[] = []

/** Everybody who is there. It changes whenever somebody comes or goes. */
export function useAudience() {
  const present = useRoom(room => room.present) ?? nobody
  const users = useMemo(() => audienceOf(present), [present])
  return { users, numberOfViewers: present.length }
}
