import type { LiveListingEvent } from './events.ts'
import { isSameBid } from './hearBid.ts'
import { moving } from './hearPlant.ts'
import { withPossibleEnd } from './plantState.ts'
import type { LiveRoomData, Room } from './room.ts'

type Sales = Pick<Room, 'plants' | 'currentId' | 'bids' | 'end'>
/** What was said of a plant, and when it came in. */
export interface PlantNews {
  readonly plant: LiveListingEvent
  readonly at: number
}

const isNewer = (one: LiveListingEvent | undefined, other: LiveListingEvent | undefined) =>
  (one?.createdAt ?? 0) > (other?.createdAt ?? 0)

/**
 * Plants and bids as the live service has kept them, laid over what is shown: reading takes away nothing newer. `news`
 * is what came in since it was asked for, or so shortly before that its sender may not have saved it yet.
 */
export function readSales(data: LiveRoomData, shown: Room, news: readonly PlantNews[], askedAt: number): Sales {
  const listings = data.listings.filter(({ type }) => type !== 'delete')
  const saved = new Map(listings.map(one => [one.listingId, withPossibleEnd(one, askedAt)]))
  const plants = mergePlants(saved, shown, new Map(news.map(({ plant, at }) => [plant.listingId, at])), askedAt)

  const pinned = [...saved.values()].find(({ isPinned }) => isPinned)
  const move = news.findLast(({ plant }) => moving.has(plant.type))?.plant
  const isMoved = move && !isNewer(pinned, move) && !isNewer(saved.get(move.listingId), move)
  const currentId = isMoved ? shown.currentId : pinned?.listingId

  // Either may tell of an earlier auction, also of the same plant.
  const isOfThis = (id?: string, plant?: LiveListingEvent) =>
    id === currentId && !!plant && plant.finishedAt === plants[plant.listingId]?.finishedAt
  const isStillShown = isOfThis(shown.currentId, shown.plants[shown.currentId ?? ''])
  const read = isOfThis(pinned?.listingId, pinned) ? data.bids : []
  const known = isStillShown ? shown.bids : []
  const bids = read.filter(({ type, userId }) => type === 'bid' && userId)
  // What was bid before the auction does not count in it.
  const hasBegun = plants[currentId ?? '']?.finishedAt !== undefined
  const end = isStillShown || shown.end?.listingId !== currentId ? shown.end : undefined
  return {
    plants,
    currentId,
    bids: hasBegun ? [...bids, ...known.filter(bid => !bids.some(other => isSameBid(bid, other)))] : [],
    end: read.find(({ type }) => type === 'end') ?? end,
  }
}

type Plants = ReadonlyMap<string, LiveListingEvent>

function mergePlants(saved: Plants, shown: Room, heardAt: ReadonlyMap<string, number>, askedAt: number) {
  const plants: Record<string, LiveListingEvent> = {}
  for (const id of new Set([...saved.keys(), ...heardAt.keys()])) {
    const [read, known, at = -Infinity] = [saved.get(id), shown.plants[id], heardAt.get(id)]
    if (known && !(read && isNewer(read, known))) plants[id] = known
    // Else it was taken out just now.
    else if (read && (known || !heardAt.has(id))) plants[id] = read
    // Stock changes without a word, too.
    if (read && plants[id] && at < askedAt) plants[id] = { ...plants[id], quantity: read.quantity }
  }
  return plants
}
