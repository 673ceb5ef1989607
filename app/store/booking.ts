import type { Money } from '../domain/money.ts'
import type { Data } from '../domain/records.ts'
import type { Ids } from './paging.ts'
import { idle, reducer, type Operation, type Result, type StoredError } from './reducer.ts'

/** What an order will cost and bring in, as the web backend works it out. */
export interface PricePreview {
  readonly lineItems?: readonly Data[] | null
  readonly payinTotal?: Money | null
  readonly payoutTotal?: Money | null
}
export interface LiveLineItems extends PricePreview {
  readonly liveTitle?: string
}
export interface BookingState extends Operation, PricePreview {
  /** Several when the order groups what was bought in a live show. */
  readonly listingsToView: Ids
  /** Empty unless the order belongs to a live show. */
  readonly liveLineItems: LiveLineItems
  readonly isBidding: boolean
  readonly errorOnBid: StoredError | null
  readonly resultOnBid: Result
  readonly isLoadingOffer: boolean
  readonly errorOnOffer: StoredError | null
  readonly resultOnOffer: Result
  readonly isLoadingLineItems: boolean
  readonly errorOnLineItems: StoredError | null
  readonly resultOnLineItems: Result
  readonly isLoadingOnMutateBooking: boolean
  readonly errorOnMutateBooking: StoredError | null
  readonly resultOnMutateBooking: Result
  readonly isLoadingLabel: boolean
  readonly labelUrl: string | null
}

const initial: BookingState = {
  ...idle,
  listingsToView: [],
  liveLineItems: {},
  isBidding: false,
  errorOnBid: null,
  resultOnBid: null,
  isLoadingOffer: false,
  errorOnOffer: null,
  resultOnOffer: null,
  isLoadingLineItems: false,
  errorOnLineItems: null,
  resultOnLineItems: null,
  isLoadingOnMutateBooking: false,
  errorOnMutateBooking: null,
  resultOnMutateBooking: null,
  isLoadingLabel: false,
  labelUrl: null,
}

export const bookingScreen = reducer(initial, () => [])
