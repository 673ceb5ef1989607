import type { Data } from '../../app/domain/records/records.ts'
import { saveListing } from '../marketplace/keep.ts'
import { displayNameOf } from '../marketplace/userResource.ts'
import type { Listing, Order, User } from '../records.ts'
import type { Store } from '../store.ts'
import type { Step } from './process.ts'

/** Steps that name a price or agree to one. */
export const isOfferStep = (transition: string) => /\/negotiate-amount|-(update|accept)-offer$/.test(transition)

const actionOf = ({ transitions }: Order, { transition, by }: Step, isFirst: boolean) => {
  if (transition.endsWith('accept-offer')) return 'accept'
  if (isFirst) return 'initiate'
  return transitions.at(-1)?.by === by ? 'update' : 'counter'
}

/** What both sides read of their negotiation, with one more step. */
export const withOffer = (order: Order, step: Step, speaker: User, amount: number) => {
  const history = (order.protectedData.offerHistory ?? []) as readonly Data[]
  const action = actionOf(order, step, history.length === 0)
  const entry = { action, createdAt: step.createdAt, displayName: displayNameOf(speaker) }
  return [...history, { ...entry, amount: { amount, currency: 'USD' } }]
}

/** The listing leads those who made an offer for it to their negotiation. */
export const noteOffer = (store: Store, listing: Listing, buyerId: string, transactionId: string) => {
  const offersByCustomers = {
    ...(listing.publicData.offersByCustomers as Data | undefined),
    [buyerId]: { transactionId },
  }
  return saveListing(store, { ...listing, publicData: { ...listing.publicData, offersByCustomers } })
}
