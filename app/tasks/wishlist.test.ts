import { beforeEach, expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../api/marketplace.ts'
import type { TokenStore } from '../api/tokenStore.ts'
import type { Listing } from '../domain/records.ts'
import { updateRecords } from '../store/entities.ts'
import { authSucceeded } from '../store/signIn.ts'
import { createAppStore } from '../store/store.ts'
import { selectIsLiked, updateMyWishlist } from '../store/wishlist.ts'
import { wishlistWatcher } from './wishlist.ts'

/** What the marketplace holds, and what it does with the next save. */
const stored = { liked: [] as string[], fate: undefined as 'refuse' | 'lose' | 'loseAnswer' | undefined }
const told: string[] = []
vi.mock('../api/events.ts', () => ({
  sendLikeEvent: async (id: string, name: string) => void told.push(`${name} likes ${id}`),
}))
vi.mock('../device/analytics.ts', () => ({
  logAddToWishlist: (id: string, name: string, price: object) =>
    void told.push(`${id}: ${name} ${JSON.stringify(price)}`),
}))
beforeEach(() => {
  Object.assign(stored, { liked: ['fern'], fate: undefined })
  told.length = 0
})

function setUp() {
  const show = async () => {
    const profile = { displayName: 'Ivy', publicData: { likedListings: stored.liked } }
    return { status: 200, data: { data: { id: 'me', type: 'currentUser', attributes: { profile } } } }
  }
  const updateProfile = async ({ publicData }: { publicData: { likedListings: string[] } }) => {
    const { fate } = stored
    if (fate === 'lose') throw new TypeError('offline')
    if (fate === 'refuse') throw Object.assign(new Error('no'), { status: 400 })
    stored.liked = publicData.likedListings
    if (fate === 'loseAnswer') throw new TypeError('offline')
    return show()
  }
  const client = { currentUser: { show, updateProfile } } as unknown as MarketplaceClient
  const store = createAppStore([wishlistWatcher], { client, tokenStore: {} as TokenStore }, () => {})
  store.dispatch(authSucceeded())
  const hoya = { name: 'Hoya', price: { amount: 900, currency: 'USD' } } as Listing
  store.dispatch(updateRecords({ listings: () => ({ hoya }) }))
  const shown = (id: string) => selectIsLiked(id)(store.getState())
  const press = (id: string) => store.dispatch(updateMyWishlist(id, !shown(id)))
  const settled = () => vi.waitFor(() => expect(store.getState().WishListScreen.wishes).toEqual({}))
  return { press, shown, settled, store }
}

test('hearts show at once and build on the newest list, each in its turn', async () => {
  const { press, shown, settled, store } = setUp()
  store.dispatch(updateRecords({ myUser: () => ({ id: 'me', publicData: { likedListings: ['fern'] } }) }))
  // Another device was here.
  stored.liked = ['moss', 'fern']
  for (const id of ['hoya', 'fern', 'aloe', 'palm', 'palm']) press(id)
  expect(['hoya', 'fern', 'aloe', 'palm'].filter(shown)).toEqual(['hoya', 'aloe'])
  await settled()
  expect(stored.liked).toEqual(['moss', 'hoya', 'aloe'])
  expect(store.getState().WishListScreen).toMatchObject({ result: 'success', listingsToView: ['moss', 'hoya', 'aloe'] })
  expect(told).toEqual(['hoya: Hoya {"amount":900,"currency":"USD"}', 'Ivy likes hoya', 'Ivy likes aloe'])
})

test('a heart that is pressed before the record is there never takes a plant out', async () => {
  const { press, settled } = setUp()
  press('fern')
  await settled()
  expect([stored.liked, told]).toEqual([['fern'], []])
})

test.each([
  ['refuse', 'failure', ['fern']],
  ['lose', 'failure', ['fern']],
  // It was saved all the same.
  ['loseAnswer', 'success', ['fern', 'hoya']],
] as const)('a save that ends in "%s" is a %s, and the heart shows what is stored', async (fate, result, liked) => {
  const { press, shown, settled, store } = setUp()
  stored.fate = fate
  press('hoya')
  await settled()
  expect(store.getState().WishListScreen.result).toBe(result)
  expect([stored.liked, shown('hoya'), told.length > 0]).toEqual([liked, result === 'success', result === 'success'])
})
