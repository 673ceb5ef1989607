import { useIsFocused } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { LiveGuest } from '../../../domain/live/events.ts'
import { saveGuestData } from '../../../store/live/room.ts'
import { useHasGuest } from './usePresence.ts'
import { SupabaseContext, useLiveEvents, useRoom, useSaving } from './useRoom.ts'
import { useSpeaker } from './useSpeaker.ts'

/** A guest whose connection comes back within this time has not gone. */
const grace = 1000
/** Whoever looks at another screen for so long has gone for all others. */
const absence = 2000

/** The viewer who is on video with the host, and whether that is this person. */
export function useGuestPart() {
  const { liveId, isHost, room, broadcastMessage } = use(SupabaseContext)
  const { userId, displayName, avatarUrl } = useSpeaker()
  const guest = useRoom(state => state.guest)
  const isGuest = !!guest && guest.userId === userId
  const wasInvited = useRoom(({ invitedUsers }) => invitedUsers.includes(userId))

  // What others say puts nobody on video who has not agreed, and whoever was taken off agrees anew.
  const [isWilling, setIsWilling] = useState(false)
  const [wasGuest, setWasGuest] = useState(isGuest)
  if (isGuest !== wasGuest) {
    setWasGuest(isGuest)
    if (!isGuest) setIsWilling(false)
  }

  const isInFront = useIsFocused()
  useEffect(() => {
    if (isInFront) return
    const timer = setTimeout(() => setIsWilling(false), absence)
    return () => clearTimeout(timer)
  }, [isInFront])

  const save = useSaving()
  const keep = (now?: LiveGuest) => {
    if (isHost) save(saveGuestData(liveId, now))
  }
  const isJoining = useRef(false)
  useLiveEvents(({ event, payload }, before) => {
    if (event !== 'users') return
    const { guest: now } = room.state()
    if (now !== before.guest) keep(now)
    if (payload.action !== 'join' || payload.userId !== userId) return
    // Of two devices of one person the last is on video.
    if (!isJoining.current) setIsWilling(false)
    isJoining.current = false
  })
  const hasGuest = useHasGuest()
  const isGone = !!guest && !hasGuest
  const clear = useEffectEvent(() => {
    room.change(state => ({ ...state, guest: undefined }))
    keep()
  })
  useEffect(() => {
    if (!isGone) return
    const timer = setTimeout(() => clear(), grace)
    return () => clearTimeout(timer)
  }, [isGone])

  return {
    guestData: guest,
    hasGuest,
    isParticipatingLiveStream: isWilling && isGuest,
    /** Also after a restart in the middle of their part. */
    isInvited: wasInvited || (isGuest && !isWilling),
    /** Goes on video; false where nobody heard of it. */
    async joinLiveStream() {
      setIsWilling(true)
      isJoining.current = true
      const wentOut = await broadcastMessage('users', {
        action: 'join',
        userId,
        username: displayName,
        avatar: avatarUrl,
      })
      if (!wentOut) {
        isJoining.current = false
        setIsWilling(false)
      }
      return wentOut
    },
    kickGuestOnLiveStream: (guestId: string) => broadcastMessage('users', { action: 'leave', users: [guestId] }),
    leaveLiveStream() {
      setIsWilling(false)
      return broadcastMessage('users', { action: 'leave', users: [userId] })
    },
  }
}
