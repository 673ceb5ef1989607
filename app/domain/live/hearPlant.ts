import type { LiveListingEvent } from './events.ts'
import { getPlantState, withPossibleEnd } from './plantState.ts'
import type { Room } from './room.ts'

/** Clocks of devices are no further apart, in milliseconds. */
const difference = 5000

/** What brings a plant on screen, or takes it off. */
export const moving: ReadonlySet<LiveListingEvent['type']> = new Set(['pin', 'unpin', 'start-auction', 'delete'])

/** The room after something was said about a plant, or about what is on screen. */
export function hearPlant(room: Room, said: LiveListingEvent, at: number): Room {
  const { listingId, type } = said
  const { [listingId]: known, ...others } = room.plants
  const isOnScreen = room.currentId === listingId
  const leaves = isOnScreen && { currentId: undefined, bids: [] }
  if (type === 'delete') return { ...room, plants: others, ...leaves }

  // Told once more when its photo has come: its lists read it again, and nothing on screen changes.
  if (type === 'add' && known) {
    const createdAt = Math.max(known.createdAt ?? 0, Math.min(said.createdAt ?? at, at + difference))
    return { ...room, plants: { ...room.plants, [listingId]: { ...known, createdAt } } }
  }
  const isRunning = !!known && getPlantState(known, at) === 'running'
  // Two devices may start it at once: the first counts, and keeps its bids.
  if (isRunning && type === 'start-auction') return room
  const plant = {
    ...withPossibleEnd(said, at),
    // Whoever brings it on screen may not have heard yet that one was sold.
    ...(moving.has(type) && known && { quantity: known.quantity }),
    // Nobody makes a record that stays the newest for ever.
    createdAt: Math.min(said.createdAt ?? at, at + difference),
    ...(isRunning && type !== 'end-auction' && { finishedAt: known.finishedAt }),
  }
  const next = { ...room, plants: { ...room.plants, [listingId]: plant } }
  if (type === 'unpin') return { ...next, ...leaves }
  if ((type !== 'pin' && type !== 'start-auction') || (isRunning && isOnScreen)) return next
  return { ...next, currentId: listingId, bids: [], end: room.end?.listingId === listingId ? undefined : room.end }
}
