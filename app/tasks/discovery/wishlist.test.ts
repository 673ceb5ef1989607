import { beforeEach, expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import type { Listing } from '../../domain/records/records.ts'
import {
  fetchMyWishlist,
  selectIsLiked,
  selectWishlistState,
  updateMyWishlist,
} from '../../store/discovery/wishlist.ts'
import { updateRecords } from '../../store/entities.ts'
import type { PageRequest } from '../../store/paging.ts'
import { authSucceeded } from '../../store/session.ts'
import { createAppStore } from '../../store/store.ts'
import { wishlistWatcher } from './wishlist.ts'

/** What the marketplace holds, and what it does with the next save. */
const stored = { liked: [] as string[], fate: undefined as 'refuse' | 'lose' | 'loseAnswer' | undefined }
const told: string[] = []
/** What came over the wire, in order. */
const sent: ('read' | 'write')[] = []
/** How many listings were asked for at a time, and when and how the answer comes. */
const asked = { sizes: [] as number[], fails: false, until: undefined as Promise<void> | undefined }
// Vitest hoists the mocks above the imports, so a factory may run before `told` exists. That works
// because `told` is first touched when one of the functions is called.
vi.mock('../../api/events.ts', () => ({
  sendLikeEvent: async (id: string, name: string) => void told.push(`${name} likes ${id}`),
}))
vi.mock('../../device/monitoring/analytics', () => ({
  logAddToWishlist: (id: string, name: string, price: object) =>
    void told.push(`${id}: ${name} ${JSON.stringify(price)}`),
}))
vi.mock('../../device/lifecycle/retryLater', () => import('../testDevice.ts'))
beforeEach(() => {
  // Changed in place, as the client and the mocks hold on to these very objects.
  Object.assign(stored, { liked: ['fern'], fate: undefined })
  told.length = 0
  sent.length = 0
  Object.assign(asked, { sizes: [], fails: false, until: undefined })
})

function setUp() {
  const show = async () => {
    sent.push('read')
    return answer()
  }
  const answer = () => {
    const profile = { displayName: 'Ivy', publicData: { likedListings: stored.liked } }
    return { status: 200, data: { data: { id: 'me', type: 'currentUser', attributes: { profile } } } }
  }
  const updateProfile = async ({ publicData }: { publicData: { likedListings: string[] } }) => {
    sent.push('write')
    // The place of each throw is the point: "lose" and "refuse" come before the list is stored,
    // "loseAnswer" after it. An error without a status stands for no answer, one with 400 for a
    // refusal.
    const { fate } = stored
    if (fate === 'lose') throw new TypeError('offline')
    if (fate === 'refuse') throw Object.assign(new Error('no'), { status: 400 })
    stored.liked = publicData.likedListings
    if (fate === 'loseAnswer') throw new TypeError('offline')
    return answer()
  }
  /** The newest first, and not those that are gone. */
  const query = async ({ ids }: { ids: string[] }) => {
    asked.sizes.push(ids.length)
    // The size is noted before the wait, so a read that is held up already counts. Without a
    // promise the wait ends at once.
    await asked.until
    const data = ids
      .filter(id => !id.startsWith('gone'))
      .map(id => ({ id, type: 'listing', attributes: {}, relationships: {} }))
    // Reversed against the order of the ids, so that the tests fail if the reader takes over the
    // order of the answer.
    return { status: asked.fails ? 500 : 200, data: { data: data.toReversed() } }
  }
  const client = { currentUser: { show, updateProfile }, listings: { query } } as unknown as MarketplaceClient
  const store = createAppStore([wishlistWatcher], { client, tokenStore: {} as TokenStore }, () => {})
  store.dispatch(authSucceeded())
  const hoya = { name: 'Hoya', price: { amount: 900, currency: 'USD' } } as Listing
  // Hoya alone has a record with a price, so it is the one plant that analytics hears of.
  store.dispatch(updateRecords({ listings: () => ({ hoya }) }))
  const shown = (id: string) => selectIsLiked(id)(store.getState())
  // Turns round what is shown at this moment, so two presses in a row cancel each other out.
  const press = (id: string) => store.dispatch(updateMyWishlist(id, !shown(id)))
  // A wish stays here until its save has succeeded or failed, so an empty object means that no
  // heart is pending.
  const settled = () => vi.waitFor(() => expect(store.getState().WishListScreen.wishes).toEqual({}))
  return { press, shown, settled, store }
}

test('hearts show at once and build on the newest list, each in its turn', async () => {
  const { press, shown, settled, store } = setUp()
  store.dispatch(updateRecords({ myUser: () => ({ id: 'me', publicData: { likedListings: ['fern'] } }) }))
  // Another device was here.
  stored.liked = ['moss', 'fern']
  for (const id of ['hoya', 'fern', 'aloe', 'palm', 'palm']) press(id)
  // Checked before anything is awaited: palm was pressed twice and is off again, and fern has lost
  // its heart.
  expect(['hoya', 'fern', 'aloe', 'palm'].filter(shown)).toEqual(['hoya', 'aloe'])
  await settled()
  // The wishes are applied to the list just read, moss and fern, and not to the known one: fern
  // goes, hoya and aloe are appended, and moss survives.
  expect(stored.liked).toEqual(['moss', 'hoya', 'aloe'])
  expect(store.getState().WishListScreen.resultOfHeart).toBe('success')
  expect(told).toEqual(['hoya: Hoya {"amount":900,"currency":"USD"}', 'Ivy likes hoya', 'Ivy likes aloe'])
  // Five presses cost one read and one write, as a save takes in what is pending.
  expect(sent).toEqual(['read', 'write'])
})

test('a heart that is pressed before the record is there never takes a plant out', async () => {
  const { press, settled } = setUp()
  // Without the record the heart looks empty, so the press wishes for fern. It is stored already,
  // hence nobody is told.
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
  expect(store.getState().WishListScreen.resultOfHeart).toBe(result)
  expect([stored.liked, shown('hoya'), told.length > 0]).toEqual([liked, result === 'success', result === 'success'])
})

test('hearts are read by pages, the latest first, whatever becomes of them meanwhile', async () => {
  const ids = Array.from({ length: 120 }, (_, place) => `plant ${place}`)
  // A whole page of them was taken down.
  stored.liked = ['fern', ...Array.from({ length: 48 }, (_, place) => `gone ${place}`), ...ids]
  const { press, settled, store } = setUp()
  const list = () => store.getState().WishListScreen
  const newest = (count: number) => ids.toReversed().slice(0, count)
  const read = async (request?: PageRequest) => {
    store.dispatch(fetchMyWishlist(request))
    await vi.waitFor(() => expect(list().isLoading).toBe(false))
    return list().listingsToView
  }
  // Saved are 169 ids, and the latest stand last: plants 119 to 72 make the first page.
  expect(await read()).toEqual(newest(48))
  expect(selectWishlistState(store.getState())).toEqual({ shows: 'rows', end: 'more' })

  // Neither a heart that goes nor one that comes makes the next page skip a plant.
  press('plant 119')
  press('hoya')
  await settled()
  expect(list().listingsToView).toEqual(newest(48).slice(1))
  // The second page takes 48 ids not asked for yet: hoya and plants 71 to 25. With the 47 left of
  // the first page that makes 95.
  expect(await read({})).toEqual([...newest(48).slice(1), 'hoya', ...newest(95).slice(48)])
  // Opened anew, the list is read again at its full length of 95, and hoya now stands in front as
  // the latest.
  expect(await read()).toEqual(['hoya', ...newest(95).slice(1)])

  asked.fails = true
  await read({})
  expect([list().error?.status, list().listingsToView.length]).toEqual([500, 95])
  asked.fails = false
  asked.sizes = []
  expect(await read({})).toHaveLength(120)
  expect(await read({})).toContain('fern')
  // The first 48 are plants 24 to 0 and 23 that are gone, which brings 95 to 120. The other 26 are
  // the remaining 25 that are gone, and fern.
  expect(asked.sizes).toEqual([48, 26])
  expect(selectWishlistState(store.getState())).toEqual({ shows: 'rows', end: 'end' })
})

test('a heart from another device is there when the page is opened again, after those that are known', async () => {
  const { store } = setUp()
  const shown = () => store.getState().WishListScreen.listingsToView
  store.dispatch(updateRecords({ myUser: () => ({ id: 'me', publicData: { likedListings: ['fern'] } }) }))
  stored.liked = ['fern', 'moss']
  store.dispatch(fetchMyWishlist())
  await vi.waitFor(() => expect(shown()).toEqual(['moss', 'fern']))
  // One id is read from the known record, then both after the user was fetched and the list turned
  // out to differ.
  expect(asked.sizes).toEqual([1, 2])
})

test('a heart that is taken away while the list is read does not come back with it', async () => {
  stored.liked = ['fern', 'moss']
  const { press, settled, store } = setUp()
  const shown = () => store.getState().WishListScreen.listingsToView
  store.dispatch(fetchMyWishlist())
  await vi.waitFor(() => expect(shown()).toEqual(['moss', 'fern']))

  const { promise, resolve } = Promise.withResolvers<void>()
  // Set after the first read is through, so that just the second one hangs while fern loses its
  // heart.
  asked.until = promise
  store.dispatch(fetchMyWishlist())
  press('fern')
  await settled()
  expect(shown()).toEqual(['moss'])
  resolve()
  // Lets the promises that follow the released answer run out; fern is in that answer and must be
  // filtered from it.
  await new Promise(setImmediate)
  expect(shown()).toEqual(['moss'])
})
