import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { storage } from '../../device/storage/storage'
import { updateRecords } from '../../store/entities.ts'
import { countViewPage, fetchListing } from '../../store/listings/listing.ts'
import { selectIsOffSale, selectTitle } from '../../store/listings/listingSelectors.ts'
import { createAppStore } from '../../store/store.ts'
import { listingWatcher } from './listing.ts'

const counted = vi.hoisted(() => [] as string[])
vi.mock('../../api/backendOperations.ts', () => ({
  countViewListing: async ({ listingId }: { listingId: string }) => {
    counted.push(listingId)
    if (listingId === 'offline') throw new TypeError('offline')
  },
}))
beforeEach(() => {
  counted.length = 0
  localStorage.clear()
})
afterEach(() => void vi.useRealTimers())

const stored = (id: string, name: string) => ({ _id: id, id: { uuid: id }, name, publicData: {}, metadata: {} })

/** The marketplace answers each read when the test says so. */
function setUp() {
  const answers: Record<string, (status: number, title?: string) => void> = {}
  const show = ({ id }: { id: string }) =>
    new Promise((resolve, reject) => {
      answers[id] = (status, title = `new ${id}`) => {
        if (status !== 200) return reject(Object.assign(new Error('no'), { status }))
        resolve({
          status,
          data: { data: { id, type: 'listing', attributes: { title, state: 'published' } } },
        })
      }
    })
  const client = { listings: { show } } as unknown as MarketplaceClient
  const store = createAppStore([listingWatcher], { client, tokenStore: {} as TokenStore }, () => {})
  store.dispatch(updateRecords({ listings: () => ({ a: stored('a', 'old a') }) }))
  const read = (id: string) => store.getState().listingScreen.reads[id]
  const answer = async (id: string, status: number) => {
    answers[id]!(status)
    await vi.waitFor(() => expect(read(id)?.isLoading).toBe(false))
    return { status: read(id)?.error?.status, title: selectTitle(id)(store.getState()) }
  }
  return { store, read, answer, answers }
}

test('pages lie on each other, and each is read by itself', async () => {
  const { store, read, answer } = setUp()
  store.dispatch(fetchListing('a'))
  store.dispatch(fetchListing('b'))
  expect(await answer('b', 200)).toEqual({ status: undefined, title: 'new b' })
  expect(read('a')?.isLoading).toBe(true)
  expect(await answer('a', 200)).toEqual({ status: undefined, title: 'new a' })
})

test('what was asked before says nothing new once the later answer is there', async () => {
  const { store, answer, answers } = setUp()
  store.dispatch(fetchListing('a'))
  const late = answers.a!
  store.dispatch(fetchListing('a'))
  await answer('a', 200)
  late(200, 'older a')
  await new Promise(resolve => setTimeout(resolve))
  expect(selectTitle('a')(store.getState())).toBe('new a')
})

test.each([
  ['a', 500, 'old a', false],
  ['a', 404, 'old a', true],
  ['gone', 404, undefined, false],
])('%s, answered with %i, keeps what is stored and is for sale no longer only if it is gone', async (...row) => {
  const [id, status, title, isOffSale] = row
  const { store, answer } = setUp()
  store.dispatch(fetchListing(id))
  expect(await answer(id, status)).toEqual({ status, title })
  expect(selectIsOffSale(id)(store.getState())).toBe(isOffSale)
})

test('a view counts once in five minutes for each listing, whatever becomes of the request', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const { store } = setUp()
  await storage.set('fql_listing_view_count', 'no json')
  const visit = async (time: string, ...ids: string[]) => {
    vi.setSystemTime(`2026-06-01T${time}Z`)
    // One after another, so that the last one tells when the others are through.
    for (const id of [...ids, time]) store.dispatch(countViewPage(id))
    await vi.waitFor(() => expect(counted).toContain(time))
    return counted.splice(0).slice(0, -1)
  }
  expect(await visit('10:00:00', 'a', 'offline', 'a')).toEqual(['a', 'offline'])
  expect(await visit('10:01:00', 'b')).toEqual(['b'])
  expect(await visit('10:04:59', 'a', 'offline')).toEqual([])
  expect(await visit('10:05:01', 'a', 'b')).toEqual(['a'])
})
