import { useState } from 'react'
import { BidHistory } from '../../../components/listings/BidHistory.tsx'
import { ListingCountdown } from '../../../components/listings/ListingCountdown.tsx'
import type { Bid } from '../../../domain/buying/bids.ts'
import type { Listing } from '../../../domain/records/records.ts'
import { Shown } from '../Shown.tsx'
import { useListings } from '../useListings.ts'

const hour = 60 * 60_000
const after = (hours: number) => new Date(Date.now() + hours * hour).toISOString()
const bidders = ['moss', 'plantlover', 'jo', undefined]

const bid = (place: number): Bid => ({
  amount: 123_500 - place * 2500,
  date: after(-place - 1),
  bidder: { profile: { metadata: { username: bidders[place % bidders.length] } } },
  ...(place % 3 === 0 && { type: 'auto' }),
})

const auctionWith = (bids: number): Listing => ({
  _id: `${bids} bids`,
  id: { uuid: `${bids} bids` },
  price: { amount: 2000, currency: 'USD' },
  publicData: { type: 'auction' },
  metadata: { bidHistory: Array.from({ length: bids }, (_, place) => bid(place)) },
})
const auctions = [2, 3, 40].map(auctionWith)

export const Auctions = () => {
  const [ends] = useState(() => [after(51), after(3), after(-1)])
  useListings(auctions)
  return (
    <>
      <Shown as="ListingCountdown: days, hours, over">
        {ends.map(end => (
          <ListingCountdown key={end} endsAt={end} />
        ))}
      </Shown>
      {auctions.map(({ _id }) => (
        <Shown key={_id} as={`BidHistory: ${_id}`}>
          <BidHistory listingId={_id} />
        </Shown>
      ))}
    </>
  )
}
