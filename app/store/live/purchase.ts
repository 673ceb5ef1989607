import type { SoldListing } from '../../domain/live/soldListings.ts'
import { action } from '../actions.ts'
import { byId, reducer, type Result, type StoredError } from '../reducer.ts'
import { liveDataLoaded, retrieveLiveData } from './room.ts'

interface Wanted {
  readonly liveId: string
  readonly listingId: string
  /** What the buyer has on screen, in cents: no other sum is charged. */
  readonly total: number
  /** As which they have agreed to buy it: anybody can tell a show of a plant under another name. */
  readonly title?: string
  /** Paid in four parts. */
  readonly isKlarnaPayment?: boolean
  /** Called once the plant is bought, with the names of plant, buyer and host. */
  readonly handleSuccessPayment?: (listingId: string, title: string, buyer: string, host: string) => void
  /** Called in the room where nothing was charged since sum or name are others by now; else that is an error. */
  readonly handleNewPrice?: () => void
}

/** In cents, as the services worked it out. */
interface Quote {
  readonly listingId: string
  readonly total: number
  readonly shipping: number
  readonly at: number
}

/** Buys a plant of the show at once. */
export const payListing = action('PAY_LISTING_REQUEST', (payload: Wanted) => ({ liveId: payload.liveId, payload }))
export const listingPaid = action('PAY_LISTING_SUCCESS', (liveId: string) => ({ liveId }))
/** `quote` is what it costs by now, if that is why nothing was charged. */
export const payListingFailed = action(
  'PAY_LISTING_ERROR',
  (liveId: string, error: StoredError | null, quote?: Quote) => ({
    liveId,
    error,
    quote,
  }),
)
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
/** Looks for the order behind the bids that were made before the room closed. */
export const retrieveLiveAuctionInfo = action('RETRIEVE_LIVE_AUCTION_REQUEST', (liveId: string) => ({ liveId }))
/** The services have named this person as the winner. */
export const auctionWon = action('LIVE_AUCTION_WON', (liveId: string, listingId: string) => ({
  liveId,
  sold: { listingId } as SoldListing,
}))
/** An order of this person in the show is paid. */
export const saleNoted = action('LIVE_SALE_NOTED', (liveId: string, sold: SoldListing) => ({ liveId, sold }))

/** What somebody buys in one show. */
export interface LivePurchases {
  readonly isPaying: boolean
  readonly isPayingWithKlarna: boolean
  readonly buyListingId?: string
  readonly paymentResult: Result
  readonly error: StoredError | null
  /** Bought or won since the room data were asked for. */
  readonly bought: readonly SoldListing[]
  /** Whether they have bought or won anything, also once the room has closed. */
  readonly hasBought: boolean
  /** So many of them will be in the room data that are on their way. */
  readonly asked: number
  /** The plant for which they bid last. */
  readonly auctionId?: string
  readonly txByAuction: Orders
  /** What plants cost when a purchase came to nothing over it, in cents and by their ids. */
  readonly prices: Readonly<Record<string, { readonly price: number; readonly at: number } | undefined>>
}
const settled = { isPaying: false, isPayingWithKlarna: false, paymentResult: null, error: null }
export const noPurchases: LivePurchases = {
  ...settled,
  bought: [],
  hasBought: false,
  asked: 0,
  txByAuction: {},
  prices: {},
}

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
  on(listingPaid, () => ({ ...settled, paymentResult: 'success' })),
  on(payListingFailed, (_, { error }) => ({ ...settled, paymentResult: 'failure', error })),
  on(payListingFailed, ({ prices }, { quote }) => {
    if (!quote) return {}
    const { listingId, total, shipping, at } = quote
    return { prices: { ...prices, [listingId]: { price: total - shipping, at } } }
  }),
  on(resetPaymentState, ({ isPaying }) => (isPaying ? {} : settled)),

  on(initAuction, (_, { payload }) => ({ auctionId: payload.listingId })),
  on(auctionInitiated, (now, { txByAuction }) => ({ txByAuction: { ...now.txByAuction, ...txByAuction } })),
  // It is done with: another plant of the kind has an order of its own.
  on(auctionWon, ({ txByAuction }, { sold: { listingId = '' } }) => ({
    txByAuction: { ...txByAuction, [listingId]: undefined },
  })),
  on([auctionWon, saleNoted], ({ bought }, { sold }) => ({ bought: [...bought, sold], hasBought: true })),

  on(retrieveLiveData, ({ bought }) => ({ asked: bought.length })),
  on(liveDataLoaded, ({ bought, hasBought, asked }, { read }) => ({
    bought: bought.slice(asked),
    hasBought: hasBought || read.soldListings.length > 0,
    asked: 0,
  })),
])

/** By the id of the show. */
export const livePurchases = byId('liveId', purchase)
