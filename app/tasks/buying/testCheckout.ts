/*
 * Runs a checkout for tests through an app from openApp, with the watchers for the checkout, begun
 * payments and the user. Its steps dispatch an action, wait until the slice is at rest and then
 * hand back what a test compares. They share one changeable purchase id: choose sets it, and the
 * other steps read it, so a test that buys by anything but the plain listing calls choose first.
 */
import { expect, vi } from 'vitest'
import { home } from '../../../services/shopper.ts'
import { fetchPublicListing } from '../../api/listings/listing.ts'
import { purchaseIdOf } from '../../domain/buying/purchaseId.ts'
import * as checkout from '../../store/buying/checkout.ts'
import { selectNextStep, selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import { runQuery } from '../../store/query.ts'
import { openApp } from '../testApp.ts'
import { userWatcher } from '../users/user.ts'
import { begunPaymentsWatcher } from './begunPayments.ts'
import { checkoutWatcher } from './checkout.ts'

/** The app of somebody who looks at a plant; called again, on another device or after a restart. */
export async function openCheckout(url: string, listingId: string, username: string) {
  const { client, dispatch, getState, held } = await openApp(url, username, [
    checkoutWatcher,
    begunPaymentsWatcher,
    userWatcher,
  ])
  await dispatch(runQuery(fetchPublicListing(client, listingId)) as never)

  /** Known by its plant, or by the order that is to be paid. */
  let purchase = listingId
  const slice = () => selectPurchase(getState(), purchase)
  const next = () => selectNextStep(getState(), purchase)
  // It waits for rest and not for a change: where no flag is up when it is called, it resolves at
  // once.
  const idle = () =>
    vi.waitFor(() => expect(slice()).toMatchObject({ isLoading: false, isPreviewing: false, isPaying: false }), 20_000)
  const look = async () => {
    dispatch(checkout.previewOrder(purchase))
    await idle()
    return next()
  }
  const choose = async (rateId: string | null = 'usps_priority', choice: Partial<checkout.PurchaseChoice> = {}) => {
    purchase = purchaseIdOf({ listingId, ...choice })
    dispatch(checkout.fetchShippingRates({ listingId, addressTo: home, ...choice }))
    await idle()
    // With null no rate is pressed, and the checkout goes on with what the fetch alone has brought
    // about.
    if (rateId) dispatch(checkout.chooseRate(purchase, rateId))
    await idle()
    return look()
  }
  const pay = async (way: checkout.PaymentWay) => {
    dispatch(checkout.payOrder(purchase, way))
    await idle()
    // Undefined stands for a payment without an error, so a test compares one value for both ends.
    return slice().errorPayment?.message
  }
  return { client, dispatch, getState, slice, next, look, choose, pay, idle, listingId, held }
}
