import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { useDispatch } from 'react-redux'
import { now } from '../../../device/clock'
import { retryLater } from '../../../device/lifecycle/retryLater'
import { keepChannel } from '../../../device/live/keepChannel'
import { type LivePresenceEntry, readEvent } from '../../../domain/live/events.ts'
import { useSelector } from '../../../store/hooks.ts'
import { retrieveLiveData } from '../../../store/live/room.ts'
import { type LiveRoom, roomOf } from './roomOf.ts'
import { speechIn } from './speechIn.ts'
import type { BroadcastMessage } from './useRoom.ts'

interface Kept {
  readonly liveId: string
  readonly myUserId?: string
  readonly isHost?: boolean
  readonly isInPracticeMode?: boolean
  /** What the others see of whoever is in the room; the preparation screen is not in it. */
  readonly entry?: LivePresenceEntry
  /** A channel has failed: false where it gets no other. */
  readonly mayRenew: () => boolean
}

/** Whoever has said something has mostly saved it for latecomers within so many milliseconds. */
const saving = 3000
/** By then all that was said is saved, and what is read counts alone. */
const settled = 15_000

/** Stays on the channel of a show while its screen is in front, and keeps what is known of the room. */
export function useKeptRoom({ liveId, myUserId, isHost, isInPracticeMode = false, entry, mayRenew }: Kept) {
  const dispatch = useDispatch()
  const name = isInPracticeMode ? `practice-${liveId}` : liveId
  const [room, setRoom] = useState(() => roomOf(name))
  if (room.name !== name) setRoom(roomOf(name))

  const { data, askedAt = 0 } = useSelector(({ liveScreen }) => liveScreen.rooms[liveId]) ?? {}
  useEffect(() => {
    if (data) room.load(data, askedAt)
  }, [room, data, askedAt])

  const channel = useRef<ReturnType<typeof keepChannel>>(undefined)
  const readFor = useRef<LiveRoom>(undefined)
  const latest = useRef({ entry, mayRenew })
  useEffect(() => {
    latest.current = { entry, mayRenew }
  })

  useFocusEffect(
    useCallback(() => {
      if (!myUserId) return
      const read = () => {
        // Nobody saves what happens in a practice: a second reading would take it away.
        if (isInPracticeMode && readFor.current === room) return
        readFor.current = room
        dispatch(retrieveLiveData(liveId, isHost))
      }
      read()
      const noteLoss = (isCutOff: boolean) => room.change(state => ({ ...state, isCutOff }))
      let waiting: (() => void)[] = []
      const stopWaiting = () => waiting.forEach(stop => stop())
      const kept = keepChannel(room.name, {
        onBroadcast: (event, payload) => {
          const said = readEvent(event, payload)
          if (said) room.hear(said)
        },
        onPresence: room.see,
        onJoined: async joined => {
          noteLoss(false)
          // What was said before was missed, and the last of it may not be saved yet.
          read()
          stopWaiting()
          waiting = [retryLater(saving, read)]
          // Some of what was heard shortly before that may since have been taken back.
          if (room.hasHeard()) waiting.push(retryLater(settled, read))
          const { entry: mine } = latest.current
          return !mine || joined.track({ ...mine, onlineAt: new Date(now()).toISOString() })
        },
        onLost: () => noteLoss(true),
        mayRenew: () => latest.current.mayRenew(),
      })
      channel.current = kept
      return () => {
        channel.current = undefined
        stopWaiting()
        kept.leave()
      }
    }, [dispatch, room, liveId, myUserId, isHost, isInPracticeMode]),
  )

  return useMemo(() => {
    const say = speechIn(room)
    const broadcastMessage: BroadcastMessage = (event, payload) => say(channel.current, event, payload)
    return { liveId, isHost, isInPracticeMode, room, broadcastMessage }
  }, [liveId, isHost, isInPracticeMode, room])
}
