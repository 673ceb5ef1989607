/*
 * Checks how the membership watcher fetches the hosted pages for buying and managing a plan, and
 * when it has the person read again. The two backend calls are mocks, and a small extra watcher
 * counts the reads of the person without carrying them out. A test that needs such a read to end
 * must therefore dispatch its result itself.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { updateRecords } from '../../store/entities.ts'
import { authSucceeded, deleteToken } from '../../store/session.ts'
import { createAppStore } from '../../store/store.ts'
import { currentUserLoaded, getCurrentUser } from '../../store/users/currentUser.ts'
import * as membership from '../../store/users/membership.ts'
import { membershipWatcher } from './membership.ts'

/**
 * Mocks of modules are lifted above the imports, so the functions they use must be created just as
 * early.
 */
const api = vi.hoisted(() => ({ getMembershipCheckoutSession: vi.fn(), getMembershipPortalSession: vi.fn() }))
vi.mock('../../api/backendOperations.ts', () => api)

const { fetchMembershipCheckoutSession: buy, fetchMembershipPortalSession: manage } = membership
const pageAt = (url: string) => ({ status: 200, data: { session: { url } } })

function setUp() {
  const reads = vi.fn()
  const tokenStore = { getToken: async () => ({ access_token: 'a' }) } as unknown as TokenStore
  const store = createAppStore(
    [membershipWatcher, ({ every }) => every(getCurrentUser, reads)],
    { client: {} as MarketplaceClient, tokenStore },
    () => {},
  )
  const screen = () => store.getState().MembershipScreen
  return { store, screen, reads }
}
// Takes away answers and counts alike, so that no test sees the answers or calls of another.
beforeEach(() => void vi.resetAllMocks())

// Both pages get the same answer. Only a status of success together with an address that is not
// empty counts: a status of 500 fails even with an address, and a failure leaves the address at
// null.
test.each([
  ['an address', async () => pageAt('https://pay.test/1'), 'success', 'https://pay.test/1'],
  ['no address', async () => ({ status: 200, data: {} }), 'failure', null],
  ['an empty one', async () => pageAt(''), 'failure', null],
  ['a status of failure', async () => ({ ...pageAt('https://pay.test/1'), status: 500 }), 'failure', null],
  ['nothing', () => Promise.reject(new Error('offline')), 'failure', null],
])('the backend answers with %s', async (_, answer, result, url) => {
  api.getMembershipCheckoutSession.mockImplementation(answer)
  api.getMembershipPortalSession.mockImplementation(answer)
  const { store, screen } = setUp()
  store.dispatch(buy('starterPlan', true))
  store.dispatch(manage())
  await vi.waitFor(() =>
    expect(screen()).toMatchObject({
      isLoading: false,
      result,
      checkoutSessionUrl: url,
      resultPortalSession: result,
      portalSessionUrl: url,
    }),
  )
})

test('whoever leaves and chooses another plan gets the page of that plan', async () => {
  // The first answer is held back by hand, so that it can arrive after the second plan was chosen.
  const first = Promise.withResolvers<unknown>()
  api.getMembershipCheckoutSession
    .mockReturnValueOnce(first.promise)
    .mockResolvedValueOnce(pageAt('https://pay.test/premium'))
  const { store, screen } = setUp()
  store.dispatch(buy('starterPlan', true))
  await vi.waitFor(() => expect(api.getMembershipCheckoutSession).toHaveBeenCalledOnce())
  store.dispatch(membership.initMembershipCheckoutSession())
  // Lets the given-up task come to its end. While it runs, another choice would be taken for a
  // repetition of the first and dropped.
  await new Promise(resolve => setTimeout(resolve))
  store.dispatch(buy('premiumPlan', false))
  // The late answer for the first plan must not take the place of the second one's page.
  first.resolve(pageAt('https://pay.test/starter'))
  await vi.waitFor(() => expect(screen().checkoutSessionUrl).toBe('https://pay.test/premium'))
})

test('a plan that turns out to be bought already is not sold again', async () => {
  const { store, screen } = setUp()
  // Marks the person as loading, which makes the purchase wait before it asks the backend for
  // anything.
  store.dispatch(getCurrentUser())
  store.dispatch(buy('starterPlan', true))
  const privateData = { stripeCustomerId: 'cus_1', membershipPlanId: 'starterPlan' }
  // The record with the plan has to be there before the loading ends, because membership is
  // checked right after that.
  store.dispatch(updateRecords({ myUser: () => ({ id: 'u1', privateData }) }))
  store.dispatch(currentUserLoaded({ numberOfListingsPublished: 0, numberOfReviews: 0 }))
  await vi.waitFor(() => expect(screen().isLoading).toBe(false))
  // Neither a success nor a failure: the request is taken back, and the screen is as before the
  // press.
  expect(screen().result).toBeNull()
  expect(api.getMembershipCheckoutSession).not.toHaveBeenCalled()
})

test('a refusal may mean that the plan was bought elsewhere: the person is read again', async () => {
  api.getMembershipCheckoutSession.mockRejectedValue(new Error('already-a-member'))
  const { store, screen, reads } = setUp()
  store.dispatch(buy('starterPlan', true))
  await vi.waitFor(() => expect(screen().result).toBe('failure'))
  expect(reads).toHaveBeenCalledOnce()
})

test('after a hosted page the person is read at once and a little later, unless they sign out', async () => {
  // The clock is replaced before the page is left, so that the wait of five seconds runs on the
  // fake one.
  vi.useFakeTimers()
  const { store, reads } = setUp()
  store.dispatch(authSucceeded())
  store.dispatch(membership.hostedPageLeft())
  expect(reads).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(5000)
  expect(reads).toHaveBeenCalledTimes(2)
  // The first read comes at once and makes three. The sign-out then ends the wait, so a fourth
  // never comes.
  store.dispatch(membership.hostedPageLeft())
  store.dispatch(deleteToken())
  await vi.advanceTimersByTimeAsync(5000)
  expect(reads).toHaveBeenCalledTimes(3)
  vi.useRealTimers()
})
