/*
 * Buys a plant on a test server and ends the session while the charge is held back. A second
 * client logs out the session that the app shares, and the app has to notice that by itself. The
 * choice of address and rate must outlast the loss, and after the next sign-in the begun payment
 * must end as one purchase. The order of the steps is the point of the test: hold, pay, log out,
 * release, sign in again.
 */
import { expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { home } from '../../../services/shopper.ts'
import { createClient } from '../../../services/testing.ts'
import { testServer } from '../../../services/testServer.ts'
import { createMarketplaceClient } from '../../api/marketplace.ts'
import type { Token, TokenStore } from '../../api/tokenStore.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import { showAlert } from '../../device/alert'
import { settings } from '../../settings.ts'
import * as checkout from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import { runQuery } from '../../store/query.ts'
import { authSucceeded } from '../../store/session.ts'
import { createAppStore } from '../../store/store.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { begunPaymentsWatcher } from '../buying/begunPayments.ts'
import { checkoutWatcher } from '../buying/checkout.ts'
import { currentUserWatcher } from './currentUser.ts'

vi.mock('../../device/alert')

const server = testServer()

test('a session that is lost while the card is charged costs neither the choice nor the plant', async () => {
  Object.assign(settings, {
    webBaseUrl: server.url,
    marketplaceApiBaseUrl: `${server.url}/services/marketplace`,
    paymentApiBaseUrl: `${server.url}/services/payments`,
    eventsServiceBaseUrl: `${server.url}/services/events`,
  })
  const control = controlOf(server.url)
  const { session, signIn, client: other } = createClient(server.url)
  let token: Token | null = null
  const tokenStore: TokenStore = {
    getToken: async () => token,
    setToken: async next => void (token = next),
    removeToken: async () => void (token = null),
  }
  const client = createMarketplaceClient(tokenStore)
  const watchers = [checkoutWatcher, currentUserWatcher, begunPaymentsWatcher]
  const { dispatch, getState } = createAppStore(watchers, { client, tokenStore }, () => {})
  const until = (check: () => unknown) => vi.waitFor(() => expect(check()).toBeTruthy(), 20_000)
  // Signs in through the other client and hands the app a copy of its token, so both use one
  // session. The record is read before the sign-in is announced, as whoever reacts to that needs
  // to know who it is.
  const enter = async () => {
    await signIn('noah')
    token = { ...session.token } as Token
    await dispatch(runQuery(fetchMyUser(client)) as never)
    dispatch(authSucceeded())
  }
  const { listings } = await control.names()
  const listingId = listings.single!
  const slice = () => selectPurchase(getState(), listingId)

  await enter()
  dispatch(checkout.fetchShippingRates({ listingId, addressTo: home }))
  await until(() => slice().rates.length)
  dispatch(checkout.chooseRate(listingId, 'usps_priority'))
  await until(() => slice().preview)
  // The confirmation stays unanswered until the release below, which leaves time to end the
  // session in between.
  await control.fail({ path: '*/payment_intents/*/confirm', held: true })
  dispatch(checkout.payOrder(listingId, { cardId: 'pm_iris' }))
  // Logging out before the order exists would test a purchase that never began.
  await until(() => slice().orderId)
  await other.logout()
  await control.release()
  // No log-out is dispatched here: the store must come to it through a request that is denied.
  await until(() => !selectCurrentUserIsSignedIn(getState()))
  expect(slice()).toMatchObject({ listingId, addressTo: home, rateId: 'usps_priority' })

  await enter()
  // The alert is the sign that the begun payment has been dealt with after the second sign-in.
  await until(() => vi.mocked(showAlert).mock.calls.length)
  // The arrays must match in length, too: one purchase, charged once, with nothing paid back.
  expect(await control.boughtBy('noah')).toMatchObject([{ state: 'purchased', charges: [6750], refunds: [] }])
})
