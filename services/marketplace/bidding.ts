interface Bid {
  readonly userId: string
  /** Cents. */
  readonly amount: number
  /** The auction itself has bid for them. */
  readonly type?: 'auto'
}

export interface Auction {
  readonly current: number
  readonly reserve?: number
  /** Who leads, and up to what; that is nobody else's business. */
  readonly leader?: { readonly userId: string; readonly maximum: number }
}

export interface Outcome {
  readonly kind: 'leads' | 'outbid'
  readonly auction: Auction
  /** What everybody sees of it, newest first. */
  readonly entries: readonly Bid[]
}

const step = 100

/** Takes a bid, which is the most that somebody would pay, or nothing if it is too low. */
export const placeBid = (auction: Auction, { userId, amount }: Bid): Outcome | undefined => {
  const { current, reserve = 0, leader } = auction
  const lead = (price: number): Outcome => {
    const next = amount >= reserve ? Math.max(price, reserve) : price
    return {
      kind: 'leads',
      auction: { ...auction, current: next, leader: { userId, maximum: amount } },
      entries: next > current ? [{ userId, amount: next }] : [],
    }
  }
  // The same once more is whoever heard no answer.
  if (leader?.userId === userId) return amount < leader.maximum ? undefined : lead(current)
  if (amount < current + step) return undefined
  if (!leader) return lead(current + step)
  if (amount > leader.maximum) return lead(Math.min(amount, leader.maximum + step))

  const next = Math.min(leader.maximum, amount + step)
  return {
    kind: 'outbid',
    auction: { ...auction, current: next },
    entries: [
      { userId: leader.userId, amount: next, type: 'auto' },
      { userId, amount },
    ],
  }
}
