import type { LiveListingEvent } from './events.ts'

/**
 * What can be done with a plant of a show: only a free one is pinned, edited or auctioned. An auction that has run out
 * is `ending` until the services have named its winner, which they don't in a practice.
 */
export type PlantState = 'free' | 'running' | 'ending' | 'soldOut'

/** So many milliseconds after its end an auction is over, whatever has become of the word of it. */
const longestEnd = 20_000

type Plant = Pick<LiveListingEvent, 'type' | 'quantity' | 'finishedAt'>

/** Hosts choose a few minutes; and clocks differ, in milliseconds. */
const longestAuction = 15 * 60_000
/** A plant without an end that no auction has: it would hold up the show for ever. */
export const withPossibleEnd = <T extends Pick<Plant, 'finishedAt'>>(plant: T, now: number): T =>
  (plant.finishedAt ?? 0) > now + longestAuction ? { ...plant, finishedAt: undefined } : plant

export function getPlantState({ type, quantity = 0, finishedAt }: Plant, now: number, isPractice = false): PlantState {
  if (finishedAt !== undefined && type !== 'end-auction') {
    if (now < finishedAt) return 'running'
    if (!isPractice && now < finishedAt + longestEnd) return 'ending'
  }
  return quantity > 0 ? 'free' : 'soldOut'
}

/**
 * How many somebody can get who has set so many aside. Nobody tells the show of these: its number has them or not, by when
 * it was read, and they never count twice.
 */
export const unitsFor = (quantity = 0, held: number) => Math.max(quantity, held)

/** Whether a list calls it closed or sold out: also after an auction without a bid, until it is on screen again. */
export const getIsSoldOut = ({ quantity = 0, finishedAt = Infinity }: Omit<Plant, 'type'>, now: number) =>
  quantity <= 0 || now > finishedAt
