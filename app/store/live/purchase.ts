import type { SoldListing } from '../../domain/live/soldListings.ts'
import { action } from '../actions.ts'
import { byId, reducer, type Result, type StoredError } from '../reducer.ts'
import { liveDataLoaded, retrieveLiveData } from './room.ts'

interface Wanted {
  readonly liveId: string
  readonly listingId: string
  /** What the buyer has on screen, in cents: no other sum is charged. */
  readonly total: number
  /** Paid in four parts. */
  readonly isKlarnaPayment?: boolean
  /** Called once the plant is bought, with the names of plant, buyer and host. */
  readonly handleSuccessPayment?: (listingId: string, title: string, buyer: string, host: string) => void
}

/** Buys a plant of the show at once. */
export const payListing = action('PAY_LISTING_REQUEST', (payload: Wanted) => ({ liveId: payload.liveId, payload }))
export const listingPaid = action('PAY_LISTING_SUCCESS', (liveId: string, sold: SoldListing) => ({ liveId, sold }))
/** `total` is what it costs by now, if that is why nothing was charged. */
export const payListingFailed = action('PAY_LISTING_ERROR', (liveId: string, error: StoredError, total?: number) => ({
  liveId,
  error,
  total,
}))
/** Forgets how the last purchase ended. */
export const resetPaymentState = action('PAY_LISTING_RESET', (liveId: string) => ({ liveId }))

/** Makes the order that stands behind one's bids for a plant. */
export const initAuction = action('INIT_SHELL_BID_REQUEST', (liveId: string, listingId: string) => ({
  liveId,
  payload: { listingId },
}))
/** By plants. */
type Orders = Readonly<Record<string, string | undefined>>
export const auctionInitiated = action('INIT_SHELL_BID_SUCCESS', (liveId: string, txByAuction: Orders) => ({
  liveId,
  txByAuction,
}))
/** Looks for the order that was made before the room closed. */
export const retrieveLiveAuctionInfo = action('RETRIEVE_LIVE_AUCTION_REQUEST', (liveId: string) => ({ liveId }))
export const liveAuctionRetrieved = action('RETRIEVE_LIVE_AUCTION_SUCCESS', (liveId: string, txByAuction: Orders) => ({
  liveId,
  txByAuction,
}))
/** The services have named this person as the winner. */
export const auctionWon = action('LIVE_AUCTION_WON', (liveId: string, listingId: string) => ({ liveId, listingId }))

/** What somebody buys in one show. */
export interface LivePurchases {
  readonly isPaying: boolean
  readonly isPayingWithKlarna: boolean
  readonly buyListingId?: string
  readonly paymentResult: Result
  readonly error: StoredError | null
  /** Bought or won since the room data were asked for. */
  readonly bought: readonly SoldListing[]
  /** So many of them will be in the room data that are on their way. */
  readonly asked: number
  readonly txByAuction: Orders
}
const settled = { isPaying: false, isPayingWithKlarna: false, paymentResult: null, error: null }
export const noPurchases: LivePurchases = { ...settled, bought: [], asked: 0, txByAuction: {} }

const purchase = reducer(noPurchases, ({ on }) => [
  // One at a time: another press while one runs comes to nothing.
  on(payListing, ({ isPaying }, { payload }) =>
    isPaying
      ? {}
      : {
          ...settled,
          isPaying: true,
          isPayingWithKlarna: payload.isKlarnaPayment === true,
          buyListingId: payload.listingId,
        },
  ),
  on(listingPaid, ({ bought }, { sold }) => ({ ...settled, paymentResult: 'success', bought: [...bought, sold] })),
  on(payListingFailed, (_, { error }) => ({ ...settled, paymentResult: 'failure', error })),
  on(resetPaymentState, ({ isPaying }) => (isPaying ? {} : settled)),

  on([auctionInitiated, liveAuctionRetrieved], (now, { txByAuction }) => ({
    txByAuction: { ...now.txByAuction, ...txByAuction },
  })),
  on(auctionWon, ({ bought }, { listingId }) => ({ bought: [...bought, { listingId }] })),

  on(retrieveLiveData, ({ bought }) => ({ asked: bought.length })),
  on(liveDataLoaded, ({ bought, asked }) => ({ bought: bought.slice(asked), asked: 0 })),
])

/** By the id of the show. */
export const livePurchases = byId('liveId', purchase)
