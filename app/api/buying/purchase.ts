import { platformName } from '../../device/platform'
import type { DeliveryAddress } from '../../domain/address.ts'
import { txProcessGraph } from '../../domain/orders/orderGraph.ts'
import {
  TRANSITION_REQUEST_OFFER_PAYMENT,
  TRANSITION_REQUEST_PAYMENT,
  TRANSITION_REQUEST_PAYMENT_SYNC,
  txHasCompletedOffer,
  txLastTransition,
} from '../../domain/orders/orderProcess.ts'
import type { Booking, Data, Listing } from '../../domain/records/records.ts'
import { initiatePrivileged, transitionPrivileged } from '../backendOperations.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { normalizedIncluded } from '../normalise.ts'
import { getBookingMapped, orderFields, queryInitiateBooking, queryOrders } from '../orders/orderRecord.ts'
import type { QueryConfig } from '../query.ts'
import type { One } from '../resources.ts'
import type { Token } from '../tokenStore.ts'
import { uuid } from '../uuid.ts'

const instantProcess = 'flex-product-instant-process/release-1'
const liveProcess = 'live-sale/release-1'

/** What somebody is about to buy. */
export interface Purchase {
  readonly listingId: string
  readonly listing?: Listing
  /** The order that is paid, or moves on with another choice; without one a new order begins. */
  readonly order?: Booking
  readonly quantity: number
  readonly addressTo?: DeliveryAddress
  /** Null where the seller ships. */
  readonly rateId: string | null
  readonly rateAmount?: number | string
  readonly membership: string
  /** Where it is bought in a live show, which has prices of its own: what the order keeps of that. */
  readonly show?: Data & { readonly liveId: string }
}
export interface PaymentOptions {
  readonly isInFour: boolean
  /** The card is to be charged again later. */
  readonly isKept: boolean
}

const transitionFor = ({ order }: Purchase, isInFour?: boolean) => {
  if (isInFour) return TRANSITION_REQUEST_PAYMENT_SYNC
  return txHasCompletedOffer(order) ? TRANSITION_REQUEST_OFFER_PAYMENT : TRANSITION_REQUEST_PAYMENT
}

function callFor(purchase: Purchase, token: Token | null, way?: PaymentOptions) {
  const { listingId, listing, order, quantity, addressTo, rateId, rateAmount, membership, show } = purchase
  const params = {
    listingId: uuid(listingId),
    currentAmount: listing?.publicData.currentAmount,
    stockReservationQuantity: quantity,
    protectedData: {
      initiatedFromMobileApp: true,
      platform: platformName,
      shippingAddressTo: addressTo,
      shippingRateId: rateId,
      ...show,
    },
    ...(way?.isInFour && { paymentMethodTypes: ['klarna'] }),
  }
  const process = listing?.metadata.instant ? instantProcess : txProcessGraph.id
  const which = order ? { id: uuid(order._id) } : { processAlias: show ? liveProcess : process }
  const body = {
    isSpeculative: !way,
    isLive: show !== undefined,
    hasAttemptedPayment: txLastTransition(order) === TRANSITION_REQUEST_PAYMENT,
    customerMembership: membership,
    rateAmount,
    bodyParams: { ...which, transition: transitionFor(purchase, way?.isInFour), params },
    queryParams: {
      ...orderFields,
      include: ['booking', 'provider', 'listing.images'],
      expand: true,
    },
    ...(way && { setupPaymentMethodForSaving: way.isKept }),
  }
  return () => (order ? transitionPrivileged : initiatePrivileged)(body, token)
}

const readOne = ({ data, included }: One<'transaction'>) => getBookingMapped(data, normalizedIncluded(included))

/** The order as it would be: nothing is bought, and the stored one stays as it is. */
export const previewPurchase = (purchase: Purchase, token: Token | null): QueryConfig<Booking> => ({
  call: callFor(purchase, token),
  transform: readOne,
  update: {},
})

/** Begins the order or moves it on, with a payment that is still to be made. */
export const requestPayment = (purchase: Purchase, token: Token | null, way: PaymentOptions) =>
  queryInitiateBooking(callFor(purchase, token, way))

const findBegun = ({ transactions }: MarketplaceClient, only: 'order' | 'sale', others: readonly string[] = []) =>
  queryOrders(() =>
    transactions.query({
      only,
      lastTransitions: [
        TRANSITION_REQUEST_PAYMENT,
        TRANSITION_REQUEST_PAYMENT_SYNC,
        TRANSITION_REQUEST_OFFER_PAYMENT,
        'transition/request-payment-after-enquiry',
        ...others,
      ],
      ...orderFields,
      include: ['provider', 'customer', 'listing.images'],
    }),
  )

/** The person's orders whose payment was begun and not confirmed, and those to which something else happened last. */
export const findBegunOrders = (client: MarketplaceClient, ...others: readonly string[]) =>
  findBegun(client, 'order', others)
/** The same of what the person sells. */
export const findBegunSales = (client: MarketplaceClient) => findBegun(client, 'sale')
