import { readOrder } from '../../api/orders/orders.ts'
import { renewSession } from '../../api/renewSession.ts'
import { fetchMyUser, updateMyUser } from '../../api/users/currentUser.ts'
import { now } from '../../device/clock'
import type { DeliveryAddress } from '../../domain/address.ts'
import type { SavedRate } from '../../domain/buying/shippingRates.ts'
import type { ApiError } from '../../domain/errors.ts'
import { getAgreedRate } from '../../domain/orders/purchase.ts'
import { t } from '../../i18n/t.ts'
import { fromHere, goBackNavigation, navigate } from '../../navigation/service.ts'
import type { ActionOf } from '../../store/actions.ts'
import * as checkout from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'
import { askShippingRates } from './askShippingRates.ts'
import { alertFailure, toCheckout } from './failPurchase.ts'
import { purchaseError } from './purchaseError.ts'

type Move = (go: () => void) => boolean

/** The price is asked for while the step opens. */
function goToPayment(task: Task, purchaseId: string, chosen: checkout.ChosenRate, goOn: Move) {
  task.put(checkout.rateChosen(purchaseId, chosen))
  task.put(checkout.previewOrder(purchaseId))
  goOn(() => navigate('CheckoutPaymentStep', { purchaseId }))
}

/** Asks how a plant can be sent, and goes on to the next step that has something to ask. */
export async function fetchShippingRates(
  task: Task,
  services: Services,
  { purchaseId, payload }: ActionOf<typeof checkout.fetchShippingRates>,
) {
  const { client } = services
  const { listingId, quantity = 1, isAuction = false, bookingId } = payload
  const goOn = fromHere((go: () => void) => go())
  const fail = (answer: { status: number; body?: unknown }) =>
    task.put(checkout.shippingRatesFailed(purchaseId, ratesError(task, answer)))

  // The stored order may be older than its price. Either request also renews the session, which our own backend cannot.
  const read = bookingId ? await task.run(readOrder(client, bookingId)) : await task.run(renewSession(client))
  if (bookingId && !read.ok) return fail(read)
  const order = task.state().entities.bookings[bookingId ?? '']
  const { shippingAddressTo } = order?.attributes.protectedData ?? {}
  const addressTo = payload.addressTo ?? (shippingAddressTo as DeliveryAddress | undefined)
  const agreed = order && getAgreedRate(order)
  if (agreed && addressTo) {
    const ownShipping = agreed.rateId === null
    task.put(checkout.shippingRatesLoaded(purchaseId, { rates: [], isDomesticShipping: true, ownShipping, addressTo }))
    return goToPayment(task, purchaseId, { rateId: agreed.rateId, rateAmount: agreed.amount }, goOn)
  }
  // The address is still to be asked for.
  if (!addressTo) return task.put(checkout.shippingRatesFailed(purchaseId, {}))

  const answer = await askShippingRates(task, services, { listingId, addressTo, quantity })
  if (!answer.ok) return fail(answer)
  task.put(checkout.shippingRatesLoaded(purchaseId, { ...answer.rates, addressTo }))
  if (answer.rates.ownShipping) return takeRate(task, services, purchaseId, { rateId: null }, goOn)
  goOn(() => {
    // From the rates one comes back to the bid or the offer.
    if (isAuction) goBackNavigation()
    navigate('CheckoutShippingRatesStep', { purchaseId })
  })
}

/** Neither opens a step nor begins anything. */
export async function refreshShippingRates(
  task: Task,
  services: Services,
  { purchaseId, choice }: ActionOf<typeof checkout.refreshShippingRates>,
) {
  await task.run(renewSession(services.client))
  const answer = await askShippingRates(task, services, { quantity: 1, ...choice })
  task.put(
    answer.ok
      ? checkout.shippingRatesLoaded(purchaseId, { ...answer.rates, addressTo: choice.addressTo })
      : checkout.shippingRatesFailed(purchaseId, ratesError(task, answer)),
  )
}

/** What is wrong with an address is said in words that are made for its buyer. */
export function ratesError(task: Task, answer: { status: number; body?: unknown }) {
  const error = purchaseError(task, answer, 'ShippingRatesError')
  const [reason] = (error.apiErrors ?? []) as readonly ApiError[]
  return answer.status === 400 && reason?.code ? { ...error, message: reason.code } : error
}

export function chooseRate(task: Task, services: Services, { purchaseId }: ActionOf<typeof checkout.chooseRate>) {
  const goOn = fromHere((go: () => void) => go())
  return takeRate(task, services, purchaseId, chosenIn(selectPurchase(task.state(), purchaseId)), goOn)
}

function chosenIn({ pressed }: checkout.CheckoutState): checkout.ChosenRate {
  const { rateId = null, rates = [] } = pressed ?? {}
  return { rateId, rateAmount: rates.find(({ object_id }) => object_id === rateId)?.amount }
}

/** One write at a time: whoever presses another rate meanwhile has that one saved next. */
async function takeRate(
  task: Task,
  services: Services,
  purchaseId: string,
  chosen: checkout.ChosenRate,
  goOn: Move,
): Promise<void> {
  const { client } = services
  const purchase = selectPurchase(task.state(), purchaseId)
  if (!purchase.isAuction) return goToPayment(task, purchaseId, chosen, goOn)
  // The services take it from the profile, so that a bid can be sent only once it is there. Other devices keep rates, too.
  const read = await task.run(fetchMyUser(client))
  const saved = read.ok ? await task.run(updateMyUser(client, withRate(task, purchase, chosen))) : read
  const now = selectPurchase(task.state(), purchaseId)
  if (now.pressed && now.pressed !== purchase.pressed) return takeRate(task, services, purchaseId, chosenIn(now), goOn)
  if (!saved.ok) {
    const error = purchaseError(task, saved, 'RateNotSaved')
    task.put(checkout.rateChoiceFailed(purchaseId, error))
    const isThere = goOn(() => {})
    const { listingId, quantity, ownShipping } = purchase
    const title = t(ownShipping ? 'screen:listing:SaveShippingAddress' : 'screen:listing:SelectRate')
    const choice = { listingId, quantity, isAuction: true, dontSkipWithSavedAddress: true }
    if (!isThere) alertFailure(title, error, toCheckout(choice))
    return
  }
  task.put(checkout.rateChosen(purchaseId, chosen))
  goOn(goBackNavigation)
}

function withRate(
  task: Task,
  { listingId, pressed, ...shown }: checkout.CheckoutState,
  { rateId, rateAmount }: checkout.ChosenRate,
) {
  const { isDomesticShipping, addressTo, rates } = pressed ?? shown
  const rate = rates.find(({ object_id }) => object_id === rateId)
  const entry: SavedRate = {
    id: rateId ?? 'ownShipping',
    selectedAt: new Date(now()).toISOString(),
    isDomesticShipping,
    shippingAddressTo: addressTo,
    ...(rate && { amount: rateAmount, isFlatRate: rate.isFlatRate, token: rate.servicelevel?.token }),
  }
  const kept = task.state().entities.myUser.protectedData?.shippingRatesByListing
  return { protectedData: { shippingRatesByListing: { ...kept, [listingId]: entry } } }
}
