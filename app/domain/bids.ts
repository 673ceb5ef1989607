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
