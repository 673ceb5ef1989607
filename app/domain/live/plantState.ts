import type { LiveListingEvent } from './events.ts'

/**
 * What can be done with a plant of a show: only a free one is pinned, edited or auctioned. An auction that has run out
 * is `ending` until the services have named its winner, which they don't in a practice.
 */
export type PlantState = 'free' | 'running' | 'ending' | 'soldOut'

type Plant = Pick<LiveListingEvent, 'type' | 'quantity' | 'finishedAt'>

export function getPlantState({ type, quantity = 0, finishedAt }: Plant, now: number, isPractice = false): PlantState {
  if (finishedAt !== undefined && type !== 'end-auction') {
    if (now < finishedAt) return 'running'
    if (!isPractice) return 'ending'
  }
  return quantity > 0 ? 'free' : 'soldOut'
}
