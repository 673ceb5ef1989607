import {
  TRANSITION_REQUEST_OFFER_PAYMENT,
  TRANSITION_REQUEST_PAYMENT,
  TRANSITION_REQUEST_PAYMENT_SYNC,
} from '../../app/domain/orders/orderProcess.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { Refusal, forbidden, invalid, notFound } from '../http/refusal.ts'
import { intentOf, isPaid, openIntent } from '../payments/intents.ts'
import type { Listing, Order, User } from '../records.ts'
import type { Services } from '../services.ts'
import type { Store } from '../store.ts'
import { type Address, readAddress } from './address.ts'
import { findLiveShipping } from './liveShipping.ts'
import { checkProcess, findForSale, newOrder } from './newOrder.ts'
import { priceFor } from './priceFor.ts'
import { hasAgreedPrice, hasBeenNegotiated, stateOf, stateWith } from './process.ts'
import { centsOf, checkRateAmount, findShipping, isExported, shippingData } from './shipping.ts'
import { takeStep } from './steps.ts'
import { heldBy, unitsOf } from './stock.ts'

export interface PaymentRequest {
  /** The order that is to be paid; without one a new one begins. */
  readonly id?: unknown
  readonly processAlias?: unknown
  readonly transition: string
  readonly params: Data
  /** The price for shipping that the buyer saw, in dollars. */
  readonly rateAmount?: unknown
  /** In a show, which has prices of its own. */
  readonly isLive: boolean
  /** Only to show what would be paid. */
  readonly isPreview: boolean
}

const transitions: readonly string[] = [
  TRANSITION_REQUEST_PAYMENT,
  TRANSITION_REQUEST_PAYMENT_SYNC,
  TRANSITION_REQUEST_OFFER_PAYMENT,
  'transition/request-payment-after-enquiry',
]

const findOwn = (store: Store, { id: buyerId }: User, id: unknown) => {
  const order = store.get('orders', idText(id) ?? '')
  if (!order) throw notFound()
  if (order.customerId !== buyerId) throw forbidden()
  return order
}

const begin = (store: Store, buyer: User, { processAlias, params }: PaymentRequest) => {
  checkProcess(processAlias)
  return newOrder(buyer, findForSale(store, buyer, params.listingId))
}

const quantityIn = ({ stockReservationQuantity: quantity = 1 }: Data) => {
  if (typeof quantity === 'number' && Number.isInteger(quantity) && quantity > 0) return quantity
  throw invalid('stockReservationQuantity: a whole number from 1.')
}

interface Terms {
  readonly data: Data
  readonly price?: Pick<Order, 'lineItems' | 'payinTotal' | 'payoutTotal'>
}

/** An order whose rate was agreed on keeps all of its price, wherever the plant goes. */
const keepTerms = ({ protectedData }: Order, { shippingRateId }: Data, rateAmount: unknown) => {
  const { shippingRateId: agreed, shippingFlatRate } = protectedData
  if (shippingRateId && shippingRateId !== agreed) throw invalid('shippingRateId: not the agreed one.')
  checkRateAmount(rateAmount, centsOf(shippingFlatRate))
  return { data: { shippingRateId: agreed } }
}

/** Works out all that the buyer pays, by the rate, the address and the quantity of this request. */
const setTerms = (store: Store, buyer: User, listing: Listing, order: Order, to: Address, request: PaymentRequest) => {
  const given = request.params.protectedData as Data
  const shipping = request.isLive
    ? findLiveShipping(store, buyer, listing, to, { ...order.protectedData, ...given })
    : findShipping(store, buyer, listing, to, given.shippingRateId)
  checkRateAmount(request.rateAmount, shipping?.amount)
  const agreed = hasAgreedPrice(order) ? unitsOf(order)?.unitPrice.amount : undefined
  const price = priceFor(store, buyer, {
    listing,
    quantity: agreed === undefined ? quantityIn(request.params) : heldBy(order),
    [hasBeenNegotiated(order) ? 'offer' : 'bid']: agreed,
    shipping: shipping!.amount,
    isLive: request.isLive || order.protectedData.liveId !== undefined,
  })
  return { data: shippingData(listing, to, shipping!), price }
}

/** The buyer wants to pay: begins an order, or moves one on, with a payment that is still to be confirmed. */
export const requestPayment = ({ store, clock }: Services, buyer: User, request: PaymentRequest): Order => {
  const { transition, params } = request
  const order = request.id === undefined ? begin(store, buyer, request) : findOwn(store, buyer, request.id)
  if (!transitions.includes(transition)) throw forbidden()
  if (!stateWith(stateOf(order), transition))
    throw new Refusal(409, 'transaction-invalid-transition', `${transition} is not possible now.`)
  // The money is there already: whoever asks again, on another device perhaps, goes on with that.
  if (isPaid(intentOf(store, order))) return order

  // What is set aside already stays for sale to its buyer.
  const listing =
    heldBy(order) > 0 ? store.get('listings', order.listingId)! : findForSale(store, buyer, order.listingId)
  if (params.listingId && idText(params.listingId) !== listing.id) throw invalid('listingId: not that of the order.')
  const isPayInFour = transition === TRANSITION_REQUEST_PAYMENT_SYNC
  if (isPayInFour !== String(params.paymentMethodTypes ?? '').includes('klarna'))
    throw invalid('paymentMethodTypes: does not fit the transition.')

  const given = (params.protectedData ?? {}) as Data
  const to = readAddress(given.shippingAddressTo)
  const { data, price = order }: Terms = order.hasAgreedRate
    ? keepTerms(order, given, request.rateAmount)
    : setTerms(store, buyer, listing, order, to, request)
  const { lineItems, payinTotal, payoutTotal } = price
  const method = isPayInFour ? 'klarna' : 'card'
  return takeStep(store, order, {
    transition,
    by: 'customer',
    createdAt: clock.iso(),
    params: { protectedData: { ...given, ...data } },
    changes: {
      lineItems,
      payinTotal,
      payoutTotal,
      metadata: { ...order.metadata, isInternationalShipping: isExported(listing, to) },
      intentId: request.isPreview ? undefined : openIntent(store, order, method, payinTotal!.amount).id,
    },
  })
}
