import { createContext, use, useState } from 'react'
import { useRoom } from '../../../components/live/channel/useRoom.ts'
import { readDollars } from '../../../domain/money.ts'
import { useSentBid } from './useSentBid.ts'

const nothing = { listingId: '', text: '', isOpen: false }

function useBids() {
  const listingId = useRoom(({ currentId = '' }) => currentId)
  const [entry, setEntry] = useState(nothing)
  // What was typed for one plant is no bid for the next, nor for the same when it comes again.
  if (entry.listingId !== listingId) setEntry({ ...nothing, listingId })
  const { text, isOpen } = entry
  const change = (next: Partial<typeof nothing>) => setEntry({ text, isOpen, ...next, listingId })

  const { bid, ...latest } = useSentBid(offer => {
    if (isOpen && offer.bidAmount === readDollars(text)) change(nothing)
  })
  return {
    ...latest,
    bid,
    /** What stands in the sheet for a bid of one's own, also while that is closed. */
    typed: text,
    type: (next: string) => change({ text: next }),
    customBidModal: isOpen,
    openCustomBidModal: () => change({ isOpen: true }),
    closeCustomBidModal: () => change({ isOpen: false }),
  }
}

const Bids = createContext<ReturnType<typeof useBids> | undefined>(undefined)

/** This person's bids, from the panel and from the sheet. */
export function useBidding() {
  const bids = use(Bids)
  if (!bids) throw new Error('Nobody bids here.')
  return bids
}

export const BidProvider = ({ children }: { children: React.ReactNode }) => <Bids value={useBids()}>{children}</Bids>
