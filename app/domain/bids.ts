import { hasAuctionEnded } from './timeLeft.ts'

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

const lastMinutes = 3 * 60_000

/** In its last minutes an auction is watched more closely. */
export function getAuctionPhase(end: string | undefined, now: number): 'open' | 'closing' | 'over' {
  if (hasAuctionEnded(end, now)) return 'over'
  return hasAuctionEnded(end, now + lastMinutes) ? 'closing' : 'open'
}
