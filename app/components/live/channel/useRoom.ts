import type { UnknownAction } from '@reduxjs/toolkit'
import { createContext, use, useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { useDispatch } from 'react-redux'
import type { LiveEventName, LivePayload } from '../../../domain/live/events.ts'
import { type LiveListener, type LiveRoom, roomOf, type RoomState } from './roomOf.ts'

/** Says something to everybody on the channel, oneself included. False if it did not go out. */
export type BroadcastMessage = <Name extends LiveEventName>(event: Name, payload: LivePayload<Name>) => Promise<boolean>

/** The show whose room is open. */
interface OpenShow {
  readonly liveId: string
  readonly isHost?: boolean
  readonly isInPracticeMode?: boolean
}
interface RoomChannel extends OpenShow {
  readonly room: LiveRoom
  readonly broadcastMessage: BroadcastMessage
}

/** Where no show is open, nothing is heard and nothing goes out. */
export const SupabaseContext = createContext<RoomChannel>({
  liveId: '',
  room: roomOf(''),
  broadcastMessage: () => Promise.resolve(false),
})

/** A part of what the open room shows; the reader is drawn again only when that part is another one. */
export function useRoom<Part>(select: (room: RoomState) => Part): Part {
  const { room } = use(SupabaseContext)
  return useSyncExternalStore(room.subscribe, () => select(room.state()))
}

/** Hears each event as it comes over the channel, and nothing of what was said before. */
export function useLiveEvents(listener: LiveListener) {
  const { room } = use(SupabaseContext)
  const tell = useEffectEvent(listener)
  useEffect(() => room.listen((event, before) => tell(event, before)), [room])
}

export const useBroadcast = () => use(SupabaseContext).broadcastMessage

export const useOpenShow = (): OpenShow => use(SupabaseContext)

/** Dispatches what saves something of the room for others: a practice leaves nothing behind. */
export function useSaving() {
  const { isInPracticeMode } = use(SupabaseContext)
  const dispatch = useDispatch()
  return (action: UnknownAction) => {
    if (!isInPracticeMode) dispatch(action)
  }
}
