import { createSelector, weakMapMemoize } from '@reduxjs/toolkit'
import { isSameAddress } from '../../domain/address.ts'
import { purchaseIdOf } from '../../domain/buying/purchaseId.ts'
import { isStillOffered } from '../../domain/buying/shippingRates.ts'
import { txIsReserveAuctionPending } from '../../domain/orders/orderProcess.ts'
import {
  getNextStep,
  intentOf,
  isAgreed,
  isPaymentBegun,
  isToPay,
  type NextStep,
} from '../../domain/orders/purchase.ts'
import type { Booking, Entities } from '../../domain/records/records.ts'
import type { RootState } from '../root.ts'
import { selectOwnPlatformShipping } from '../listings/listingSelectors.ts'
import { selectCurrentUserId, selectCurrentUserMembership, selectMyUser } from '../users/currentUserSelectors.ts'
import { noCheckout } from './checkout.ts'

export const selectPurchase = ({ checkoutScreen }: RootState, purchaseId: string) =>
  checkoutScreen[purchaseId] ?? noCheckout

/** What the person has chosen for the bids and offers that they make for a plant. */
export const selectSavedRate = (state: RootState, listingId: string) =>
  selectMyUser(state).protectedData?.shippingRatesByListing?.[listingId]

/** The buyer has got another plan since the rates were asked for, and with it other prices. */
export const selectAreRatesOld = (state: RootState, purchaseId: string) => {
  const { membership } = selectPurchase(state, purchaseId)
  return (
    membership !== undefined &&
    selectMyUser(state).id !== undefined &&
    membership !== selectCurrentUserMembership(state)
  )
}

/** Whether the rate that was chosen for bids still holds; undefined while nobody knows what it costs by now. */
export const selectIsRateHeld = (state: RootState, listingId: string) => {
  const purchaseId = purchaseIdOf({ listingId, isAuction: true })
  const rate = selectSavedRate(state, listingId)
  const asked = selectPurchase(state, purchaseId)
  // Where the seller pays for it, no price of the rate is the buyer's business.
  if (rate && selectOwnPlatformShipping(listingId)(state)) return true
  const isKnown = asked.membership !== undefined && !selectAreRatesOld(state, purchaseId)
  if (!rate || !isKnown || !isSameAddress(asked.addressTo, rate.shippingAddressTo)) return undefined
  return isStillOffered(rate, asked)
}

/** What is to pay, unless that is a saved card which another device has removed or replaced. */
export const selectCard = (state: RootState, purchaseId: string) => {
  const { card } = selectPurchase(state, purchaseId)
  const { id, cardPaymentMethods = [] } = selectMyUser(state)
  const isThere =
    !id || card?.isUsingNewCard || cardPaymentMethods.some(saved => saved.stripePaymentMethodId === card?.id)
  return isThere ? card : undefined
}

/** The order that is being paid, as it is stored. */
export const selectOrderToPay = (state: RootState, purchaseId: string) =>
  state.entities.bookings[selectPurchase(state, purchaseId).orderId ?? '']

const lastStep = ({ attributes }: Booking) => attributes.lastTransitionedAt?.getTime() ?? 0

/** By their listings, looked through once for all the cards that ask. Sellers never see the payment. */
const heldOrdersOf = weakMapMemoize((bookings: Entities['bookings']) => {
  const held = Object.values(bookings).filter(order => isPaymentBegun(order) && intentOf(order).id !== undefined)
  return new Map(held.sort((a, b) => lastStep(a) - lastStep(b)).map(order => [order.listingId, order]))
})

export const selectHeldOrders = ({ entities }: RootState) => heldOrdersOf(entities.bookings)
/** What the person has begun to buy of a listing, last. */
export const selectHeldOrder = (listingId: string) => (state: RootState) => selectHeldOrders(state).get(listingId)

/** What the person has won or agreed on, or may yet have: orders from bids and offers wait for them as long as it takes. */
export const selectAgreedOrder = (listingId: string) => (state: RootState) =>
  Object.values(state.entities.bookings).find(
    order =>
      order.listingId === listingId &&
      order.customerId === selectCurrentUserId(state) &&
      ((isAgreed(order) && isToPay(order)) || txIsReserveAuctionPending(order)),
  )

/** What the buyer can do now; nothing where no checkout was begun. */
export const selectNextStep = createSelector(
  [selectPurchase, selectOrderToPay],
  ({ listingId, payment, preview, errorPreview, isPreviewing, isUnsure }, order): NextStep | undefined => {
    if (!listingId) return undefined
    if (isUnsure) return { kind: 'ask' }
    if (isPreviewing) return { kind: 'wait' }
    return getNextStep({ order, payment, preview, refusal: errorPreview })
  },
)
