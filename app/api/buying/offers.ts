import { getStandingOffer } from '../../domain/buying/offers.ts'
import type { Money } from '../../domain/money.ts'
import { mergeOrders } from '../../domain/orders/mergeOrders.ts'
import type { TransitionName } from '../../domain/orders/orderGraph.ts'
import { TRANSITION_REQUEST_PAYMENT_SYNC, type TxRole } from '../../domain/orders/orderProcess.ts'
import type { Entities } from '../../domain/records/records.ts'
import { acceptOffer, makeOffer } from '../backendOperations.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { findOpenOrder, type OpenOrder } from '../messages/openOrder.ts'
import { money } from '../money.ts'
import { getBookingMapped } from '../orders/orderRecord.ts'
import type { Call, QueryConfig } from '../query.ts'
import type { One } from '../resources.ts'
import type { Token } from '../tokenStore.ts'
import { uuid } from '../uuid.ts'

/** Two people who negotiate about a plant, as one of them sees it. */
export interface Negotiation {
  readonly listingId: string
  readonly myId: string
  readonly partnerId: string
  readonly role: TxRole
}
interface Offer {
  readonly price: Money
  /** It goes on with what was begun, in the chat or by an auction. */
  readonly isInitiated: boolean
  readonly isInitiatedForAuction: boolean
}

const lastTransitions: readonly (TransitionName | typeof TRANSITION_REQUEST_PAYMENT_SYNC)[] = [
  'transition/negotiate-amount',
  'transition/negotiate-amount-after-enquiry',
  'transition/customer-update-offer',
  'transition/provider-update-offer',
  'transition/customer-accept-offer',
  'transition/provider-accept-offer',
  // It is being paid.
  'transition/request-offer-payment',
  'transition/request-payment',
  TRANSITION_REQUEST_PAYMENT_SYNC,
]

export const findNegotiation = (client: MarketplaceClient, { listingId, role, partnerId }: Negotiation) =>
  findOpenOrder(client, {
    listingId,
    role,
    partnerId,
    lastTransitions,
    isMeant: order => getStandingOffer(order) !== undefined,
  })

const partiesOf = ({ listingId, myId, partnerId, role }: Negotiation) => ({
  listingId: uuid(listingId),
  senderId: uuid(myId),
  recipientId: uuid(partnerId),
  transitionRole: role,
})

/** The answer is the order alone: whose it is and what about, the request knows. */
const negotiate = (
  { listingId, role, myId, partnerId }: Negotiation,
  call: Call,
): QueryConfig<OpenOrder & Pick<Entities, 'bookings'>> => ({
  call,
  transform: ({ data }: One<'transaction'>) => {
    const [customerId, providerId] = role === 'customer' ? [myId, partnerId] : [partnerId, myId]
    const order = { ...getBookingMapped(data, {}), listingId, customerId, providerId }
    return { bookings: { [order._id]: order }, order }
  },
  update: { bookings: mergeOrders },
})

/** Names a price: the first one, or another in the same negotiation. */
export const queryMakeOffer = (between: Negotiation, { price, ...offer }: Offer, token: Token | null) =>
  negotiate(between, () => makeOffer({ ...partiesOf(between), ...offer, offerAmount: money(price) }, token))

/** Agrees to the price that the other side named last. */
export const queryAcceptOffer = (between: Negotiation, token: Token | null) =>
  negotiate(between, () => acceptOffer(partiesOf(between), token))
