import type { LiveListingEvent } from './events.ts'

/** Whether one can bid for the plant on screen. */
export type BidStage = 'waiting' | 'open' | 'over'

/** `isOver`: its winner is named, or it is gone. */
export function getBidStage(
  { finishedAt }: Pick<LiveListingEvent, 'finishedAt'>,
  isOver: boolean,
  now: number,
): BidStage {
  if (isOver || (finishedAt !== undefined && now >= finishedAt)) return 'over'
  return finishedAt === undefined ? 'waiting' : 'open'
}
