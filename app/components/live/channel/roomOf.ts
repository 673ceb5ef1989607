import equal from 'fast-deep-equal'
import { now } from '../../../device/clock'
import type { PresenceState } from '../../../device/live/channel.ts'
import { type LiveEvent, type LivePresenceEntry, presenceShape } from '../../../domain/live/events.ts'
import { emptyRoom, type Heard, type LiveRoomData, receive, type Room, roomFrom } from '../../../domain/live/room.ts'
import { shallowMerge } from '../../../domain/records/merge.ts'
import { throttle } from '../../../domain/throttle.ts'

export interface RoomState extends Room {
  /** Who is there, by device; nothing before anybody could be seen. */
  readonly present?: readonly (readonly LivePresenceEntry[])[]
  /** The host has been there since the room opened. */
  readonly hasSeenHost?: boolean
  /** This device has lost the channel: it cannot tell who is gone. */
  readonly isCutOff?: boolean
}

/** Hears what happens, with the room as it was before. */
export type LiveListener = (event: LiveEvent, before: RoomState) => void

/** Longer than any reading of the room data takes. */
const memory = 120_000

/** Phones are slow to draw: what is said in so many milliseconds is drawn at once. */
const pause = 50

/** What is known of a room, by the name of its channel. It changes many times a second, so the app's store has no part. */
export function roomOf(name: string) {
  let state: RoomState = emptyRoom
  let heard: readonly Heard[] = []
  const readers = new Set<() => void>()
  const listeners = new Set<LiveListener>()
  const draw = throttle(pause, () => readers.forEach(read => read()))
  const set = (next: RoomState) => {
    if (next === state) return
    state = next
    draw()
  }
  const added =
    <T>(to: Set<T>) =>
    (one: T) => {
      to.add(one)
      return () => void to.delete(one)
    }

  return {
    name,
    state: () => state,
    subscribe: added(readers),
    listen: added(listeners),
    hear(event: LiveEvent) {
      // What was sent again after a lost answer, or came on two ways, is told once.
      const { createdAt } = event.payload
      const isSame = (one: LiveEvent) => one.payload.createdAt === createdAt && equal(one, event)
      if (createdAt !== undefined && heard.some(one => isSame(one.event))) return
      const at = now()
      const before = state
      heard = [...heard.filter(one => one.at > at - memory), { event, at }]
      set({ ...before, ...receive(before, event, at) })
      listeners.forEach(tell => tell(event, before))
    },
    hasHeard: () => heard.length > 0,
    /** What the live service has kept, asked for at that time. Mostly it is known, and nothing is drawn again. */
    load: (data: LiveRoomData, askedAt: number) => set(shallowMerge(state, roomFrom(data, heard, askedAt, state))),
    see(devices: PresenceState<unknown>) {
      const read = (entries: readonly unknown[]) => entries.flatMap(entry => presenceShape(entry) ?? [])
      const present = Object.values(devices).map(read)
      set(shallowMerge(state, { present, hasSeenHost: state.hasSeenHost || isHostIn(present) }))
    },
    /** What this device knows by itself. */
    change: (change: (room: RoomState) => RoomState) => set(change(state)),
  }
}

export const isHostIn = (present: RoomState['present'] = []) => present.flat().some(({ isHost }) => isHost)

export type LiveRoom = ReturnType<typeof roomOf>
