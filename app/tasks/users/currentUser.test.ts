import { expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { storage } from '../../device/storage/storage'
import { resetBadge } from '../../store/app.ts'
import { updateRecords } from '../../store/entities.ts'
import { authSucceeded } from '../../store/session.ts'
import { createAppStore } from '../../store/store.ts'
import { getCurrentUser, logOut, refreshMyUser } from '../../store/users/currentUser.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { currentUserWatcher } from './currentUser.ts'

const broken = new Error('broken')
vi.mock('../../device/notifications/push', () => ({
  logOutOfPush: () => {
    throw broken
  },
}))

test('a log-out clears the device of the person, though neither session nor push service can be ended', async () => {
  const reported: unknown[] = []
  const client = { logout: () => Promise.reject(broken) } as unknown as MarketplaceClient
  const services = { client, tokenStore: {} as TokenStore }
  const store = createAppStore([currentUserWatcher], services, error => reported.push(error))
  store.dispatch(authSucceeded())
  store.dispatch(updateRecords({ myUser: () => ({ id: 'me' }) }))
  // Somebody else lost their session.
  const staying = ['QuickPayPlants_you_1', 'fql_listing_view_count']
  for (const key of ['LISTING_SEARCH_HISTORY', 'QuickPayPlants_me_1', ...staying]) await storage.set(key, '{}')

  store.dispatch(logOut())
  expect(selectCurrentUserIsSignedIn(store.getState())).toBe(false)
  await vi.waitFor(async () => expect((await storage.keys()).sort()).toEqual(staying))
  expect(reported).toEqual([broken, broken])
})

test('a load counts plants and reviews, and resets the badge when asked to; what cannot be counted stays', async () => {
  vi.stubGlobal('fetch', () => Promise.reject(broken))
  const answer = (data: object) => () => Promise.resolve({ status: 200, data })
  const counted = (totalItems: number) => answer({ data: [], meta: { totalItems } })
  const client = {
    currentUser: { show: answer({ data: { id: 'me', type: 'currentUser', attributes: {} } }) },
    stripeAccount: { fetch: () => Promise.reject(broken) },
    listings: { query: counted(3) },
    reviews: { query: counted(2) },
  }
  const badge = vi.fn()
  const services = { client: client as unknown as MarketplaceClient, tokenStore: { getToken: async () => null } }
  const store = createAppStore(
    [currentUserWatcher, ({ every }) => every(resetBadge, badge)],
    services as never,
    () => {},
  )
  const load = async (canResetBadge: boolean) => {
    store.dispatch(getCurrentUser(canResetBadge))
    await vi.waitFor(() => expect(store.getState().myUser.result).toBe('success'))
    const { numberOfListingsPublished, numberOfReviews } = store.getState().myUser
    return [numberOfListingsPublished, numberOfReviews, badge.mock.calls.length]
  }
  store.dispatch(authSucceeded())
  expect(await load(false)).toEqual([3, 2, 0])
  client.listings.query = counted(4)
  client.reviews.query = () => Promise.reject(broken)
  expect(await load(true)).toEqual([4, 2, 1])

  // The screen may ask for the same record at that moment.
  store.dispatch(getCurrentUser(true))
  const before = badge.mock.calls.length
  await load(false)
  expect(badge).toHaveBeenCalledTimes(before + 1)
})

test('counts that were asked for before the whole record take nothing back of it when they come last', async () => {
  const answers: ((membershipPlanId: string) => void)[] = []
  const show = () =>
    new Promise(resolve =>
      answers.push(membershipPlanId => {
        const attributes = { profile: { privateData: { membershipPlanId } } }
        resolve({ status: 200, data: { data: { id: 'me', type: 'currentUser', attributes } } })
      }),
    )
  const services = { client: { currentUser: { show } }, tokenStore: { getToken: async () => null } }
  const store = createAppStore([currentUserWatcher], services as never, () => {})
  const answer = async (place: number, plan: string) => {
    await vi.waitFor(() => expect(answers).toHaveLength(place + 1))
    answers[place]!(plan)
  }
  store.dispatch(authSucceeded())
  store.dispatch(refreshMyUser())
  await vi.waitFor(() => expect(answers).toHaveLength(1))
  store.dispatch(getCurrentUser())
  await answer(1, 'premiumPlan')
  await vi.waitFor(() =>
    expect(store.getState().entities.myUser.privateData).toEqual({ membershipPlanId: 'premiumPlan' }),
  )

  answers[0]!('none')
  // They are asked for anew.
  await answer(2, 'premiumPlan')
  expect(store.getState().entities.myUser.privateData).toEqual({ membershipPlanId: 'premiumPlan' })
})
