import { hasAuctionEnded } from '../time/timeLeft.ts'

/** A bid as it stands in the history of an auction, which begins with the newest. */
export interface Bid {
  /** Cents. */
  readonly amount: number
  /** ISO-8601. */
  readonly date: string
  readonly bidder?: { readonly id?: string; readonly profile?: { readonly metadata?: { readonly username?: string } } }
  /** "auto" where the auction itself has bid for somebody, up to their maximum. */
  readonly type?: string
}

/** Enough to find oneself in the history, and not the others: "pla*****". */
export const maskBidderName = ({ bidder }: Bid) => `${bidder?.profile?.metadata?.username?.slice(0, 3) ?? ''}*****`

/** How an auction stands for somebody who has bid. */
export type Standing = 'leads' | 'outbid'

export function getStanding(history: readonly Bid[], userId: string): Standing | undefined {
  const place = history.findIndex(({ bidder }) => bidder?.id === userId)
  if (place === -1) return undefined
  return place === 0 ? 'leads' : 'outbid'
}

export type BidNews = Standing | 'won' | 'undecided' | 'ended'

interface Facts {
  readonly phase: AuctionPhase
  readonly standing?: Standing
  /** The history could not be read anew: it may lack their last bid. */
  readonly isOld: boolean
  /** What became of the bid that was sent just now, other than that it was taken. */
  readonly refusal?: 'outbid' | 'other'
  /** What the order says that came of it; undecided while the seller may still turn the bid down. */
  readonly outcome?: 'won' | 'undecided'
}

/** What somebody who looks at an auction has to know of their bids. Why one was not taken is said apart from it. */
export function getBidNews({ phase, standing, isOld, refusal, outcome }: Facts): BidNews | undefined {
  const isOver = phase === 'over'
  if (outcome) return outcome
  if (refusal === 'other') return standing === 'leads' && !isOver ? 'leads' : undefined
  if (isOver) return 'ended'
  if (refusal === 'outbid') return standing === 'leads' && !isOld ? 'leads' : 'outbid'
  return standing === 'outbid' && isOld ? undefined : standing
}

type AuctionPhase = 'open' | 'closing' | 'over'
const lastMinutes = 3 * 60_000

/** In its last minutes an auction is watched more closely. */
export function getAuctionPhase(end: string | undefined, now: number): AuctionPhase {
  if (hasAuctionEnded(end, now)) return 'over'
  return hasAuctionEnded(end, now + lastMinutes) ? 'closing' : 'open'
}
