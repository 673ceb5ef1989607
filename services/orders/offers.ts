import { getCanMakeOffers } from '../../app/domain/listings/listingPrice.ts'
import type { OrderState } from '../../app/domain/orders/orderGraph.ts'
import type { TxRole } from '../../app/domain/orders/orderProcess.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { Refusal } from '../http/refusal.ts'
import type { Listing, Order, User } from '../records.ts'
import type { Services } from '../services.ts'
import type { Store } from '../store.ts'
import { agreedTerms } from './agreedTerms.ts'
import { findForSale, newOrder, notForSale } from './newOrder.ts'
import { noteOffer, withOffer } from './offerHistory.ts'
import { stateOf } from './process.ts'
import { takeStep } from './steps.ts'
import { unitsOf } from './stock.ts'

/** Two people who negotiate about a plant, and which of them speaks. */
export interface Parties {
  readonly listing: Listing
  readonly buyer: User
  readonly speaker: User
  readonly side: TxRole
}

const lifetime = 5 * 86_400_000

const impossible = (what: string) => new Refusal(409, 'transaction-invalid-transition', what)

const findOpen = (store: Store, { listing, buyer }: Parties, ...states: readonly OrderState[]) => {
  const orders = store.all('orders').filter(one => one.listingId === listing.id && one.customerId === buyer.id)
  return states.flatMap(state => orders.filter(order => stateOf(order) === state)).at(0)
}

/** Whoever makes a first offer may be asked to buy for it. */
const checkMayOffer = (store: Store, { listing, buyer }: Parties) => {
  findForSale(store, buyer, listing.id)
  if (!getCanMakeOffers(listing, buyer.id)) throw notForSale('The seller takes no offers.')
  if (!listing.stock) throw new Refusal(409, 'transaction-insufficient-stock')
}

const stepFor = (order: Order, side: TxRole) => {
  const state = stateOf(order)
  if (state === 'negotiation') return `transition/${side}-update-offer`
  // After an auction under its reserve it is the seller who goes on.
  if (side !== (state === 'pending-reserve-confirm' ? 'provider' : 'customer')) throw impossible('Not your turn.')
  return state === 'enquiry' ? 'transition/negotiate-amount-after-enquiry' : 'transition/negotiate-amount'
}

/** Names a price, in cents: the first one, or another. */
export const makeOffer = ({ store, clock }: Services, parties: Parties, amount: number): Order => {
  const { listing, buyer, speaker, side } = parties
  const order =
    findOpen(store, parties, 'negotiation', 'pending-reserve-confirm', 'enquiry') ?? newOrder(buyer, listing)
  const transition = stepFor(order, side)
  const state = stateOf(order)
  if (state === 'initial' || state === 'enquiry') checkMayOffer(store, parties)

  const step = { transition, by: side, createdAt: clock.iso() }
  const { params, changes } = agreedTerms(store, order, listing, amount)
  const protectedData = {
    ...(params?.protectedData as Data | undefined),
    offerHistory: withOffer(order, step, speaker, amount),
  }
  noteOffer(store, listing, buyer.id, order.id)
  return takeStep(store, order, { ...step, params: { protectedData }, changes })
}

/** Agrees to the price that the other side named last. */
export const acceptOffer = ({ store, clock }: Services, parties: Parties): Order => {
  const { speaker, side } = parties
  const order = findOpen(store, parties, 'negotiation')
  const last = order?.transitions.at(-1)
  if (!order || !last || last.by === side) throw impossible('There is no offer to accept.')
  if (clock.now() > Date.parse(last.createdAt) + lifetime) throw new Refusal(409, 'offer-expired')
  const step = { transition: `transition/${side}-accept-offer`, by: side, createdAt: clock.iso() }
  const offerHistory = withOffer(order, step, speaker, unitsOf(order)!.unitPrice.amount)
  return takeStep(store, order, { ...step, params: { protectedData: { offerHistory } } })
}
