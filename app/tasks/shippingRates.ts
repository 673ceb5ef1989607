import { fetchMyUser, updateMyUser } from '../api/currentUser.ts'
import { readOrder } from '../api/purchase.ts'
import { renewSession } from '../api/renewSession.ts'
import { now } from '../device/clock'
import type { DeliveryAddress } from '../domain/address.ts'
import type { ApiError } from '../domain/errors.ts'
import { getAgreedRate } from '../domain/purchase.ts'
import type { SavedRate } from '../domain/shippingRates.ts'
import { fromHere, goBackNavigation, navigate } from '../navigation/service.ts'
import type { ActionOf } from '../store/actions.ts'
import * as checkout from '../store/checkout.ts'
import type { Task } from '../store/runner.ts'
import { askShippingRates } from './askShippingRates.ts'
import { purchaseError } from './purchaseError.ts'
import type { Services } from './watcher.ts'

type Move = (go: () => void) => void

/** The price is asked for while the step opens. */
function goToPayment(task: Task, chosen: checkout.ChosenRate, goOn: Move) {
  task.put(checkout.rateChosen(chosen))
  task.put(checkout.previewOrder())
  goOn(() => navigate('CheckoutPaymentStep'))
}

/** Asks how a plant can be sent, and goes on to the next step that has something to ask. */
export async function fetchShippingRates(
  task: Task,
  services: Services,
  { payload }: ActionOf<typeof checkout.fetchShippingRates>,
) {
  const { client } = services
  const { listingId, quantity = 1, isAuction = false, bookingId } = payload
  const goOn = fromHere((go: () => void) => go())
  const fail = (answer: { status: number; body?: unknown }) =>
    task.put(checkout.shippingRatesFailed(ratesError(task, answer)))

  // On the way to the payment our own backend alone is asked, which renews no session.
  await task.run(renewSession(client))
  let order = task.state().entities.bookings[bookingId ?? '']
  if (bookingId && !order) {
    const answer = await task.run(readOrder(client, bookingId))
    if (!answer.ok) return fail(answer)
    order = answer.transformed.bookings[bookingId]
  }
  const { shippingAddressTo } = order?.attributes.protectedData ?? {}
  const addressTo = payload.addressTo ?? (shippingAddressTo as DeliveryAddress | undefined)
  const agreed = order && getAgreedRate(order)
  if (agreed && addressTo) {
    const ownShipping = agreed.rateId === null
    task.put(checkout.shippingRatesLoaded({ rates: [], isDomesticShipping: true, ownShipping, addressTo }))
    return goToPayment(task, { rateId: agreed.rateId, rateAmount: agreed.amount }, goOn)
  }
  // The address is still to be asked for.
  if (!addressTo) return task.put(checkout.shippingRatesFailed({}))

  const answer = await askShippingRates(task, services, { listingId, addressTo, quantity })
  if (!answer.ok) return fail(answer)
  task.put(checkout.shippingRatesLoaded({ ...answer.rates, addressTo }))
  if (answer.rates.ownShipping) return takeRate(task, services, { rateId: null }, goOn)
  goOn(() => {
    // From the rates one comes back to the bid or the offer.
    if (isAuction) goBackNavigation()
    navigate('CheckoutShippingRatesStep')
  })
}

/** What is wrong with an address is said in words that are made for its buyer. */
function ratesError(task: Task, answer: { status: number; body?: unknown }) {
  const error = purchaseError(task, answer, 'ShippingRatesError')
  const [reason] = (error.apiErrors ?? []) as readonly ApiError[]
  return answer.status === 400 && reason?.code ? { ...error, message: reason.code } : error
}

export function chooseRate(task: Task, services: Services, { payload }: ActionOf<typeof checkout.chooseRate>) {
  const goOn = fromHere((go: () => void) => go())
  const rate = task.state().checkoutScreen.rates.find(({ object_id }) => object_id === payload.rateId)
  return takeRate(task, services, { rateId: payload.rateId, rateAmount: rate?.amount }, goOn)
}

async function takeRate(task: Task, { client }: Services, chosen: checkout.ChosenRate, goOn: Move) {
  if (!task.state().checkoutScreen.isAuction) {
    return goToPayment(task, chosen, goOn)
  }
  // The services take it from the profile, so that a bid can be sent only once it is there. Other devices keep rates, too.
  const read = await task.run(fetchMyUser(client))
  const saved = read.ok ? await task.run(updateMyUser(client, withRate(task, chosen))) : read
  if (!saved.ok) return task.put(checkout.rateChoiceFailed(purchaseError(task, saved, 'RateNotSaved')))
  task.put(checkout.rateChosen(chosen))
  goOn(goBackNavigation)
}

function withRate(task: Task, { rateId, rateAmount }: checkout.ChosenRate) {
  const state = task.state()
  const { listingId, isDomesticShipping, addressTo, rates } = state.checkoutScreen
  const rate = rates.find(({ object_id }) => object_id === rateId)
  const entry: SavedRate = {
    id: rateId ?? 'ownShipping',
    selectedAt: new Date(now()).toISOString(),
    isDomesticShipping,
    shippingAddressTo: addressTo,
    ...(rate && { amount: rateAmount, isFlatRate: rate.isFlatRate, token: rate.servicelevel?.token }),
  }
  const kept = state.entities.myUser.protectedData?.shippingRatesByListing
  return { protectedData: { shippingRatesByListing: { ...kept, [listingId!]: entry } } }
}
