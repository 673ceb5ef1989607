// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { home } from '../../../services/shopper.ts'
import { testServer } from '../../../services/testServer.ts'
import { fetchLineItems, resetLineItems } from '../../store/buying/pricePreview.ts'
import { openApp, pointTo } from '../testApp.ts'
import { pricePreviewWatcher } from './pricePreview.ts'

const server = testServer()
const services = () => controlOf(server.url)
/**
 * Longer than the watcher's pause of 300 ms, so a request that was not dropped would have gone out
 * by then.
 */
const aMoment = () => new Promise(resolve => setTimeout(resolve, 400))
const path = '/api/transaction-line-items-with-shipping'
let listingId: string

beforeEach(async () => {
  pointTo(server.url)
  listingId = (await services().names()).listings['pink-princess']!
})

/** Somebody with a rate for the plant. */
async function open() {
  const rate = { id: 'usps_priority', amount: '12.50', shippingAddressTo: home }
  const values = { protectedData: { shippingRatesByListing: { [listingId]: rate } } }
  await services().put('user', values, 'noah')
  const { dispatch, getState } = await openApp(server.url, 'noah', [pricePreviewWatcher])
  const total = () => getState().bookingScreen.payinTotal?.amount
  return { dispatch, total, slice: () => getState().bookingScreen }
}

test('a price is shown for the newest amount only, and for no form that was left', async () => {
  const { dispatch, total, slice } = await open()
  await services().fail({ path, held: true })
  dispatch(fetchLineItems(listingId, 4))
  // The first request must have left before the amount changes; within the pause it would be
  // dropped unsent, and no late answer would be tested.
  await vi.waitFor(async () => expect(await services().requests(path)).toHaveLength(1))
  dispatch(fetchLineItems(listingId, 40))
  // 40 gives 4000 and the saved rate of 12.50 gives 1250. This total comes while the answer for 4
  // is still held, so releasing that one must change nothing.
  await vi.waitFor(() => expect(total()).toBe(4000 + 500 + 1250), 5000)
  await services().release()
  await aMoment()
  expect(total()).toBe(5750)

  dispatch(fetchLineItems(listingId, 45))
  // Comes within the pause: the reset supersedes the request, which must leave neither a price nor
  // a loading state behind.
  dispatch(resetLineItems())
  await aMoment()
  expect(slice()).toMatchObject({ payinTotal: undefined, isLoadingLineItems: false })
})

test('a rate whose price is another now says so', async () => {
  const { dispatch, slice } = await open()
  // The user's saved rate still says 12.50, so the two prices differ and the request is refused.
  await services().put('rates', { usps_priority: 14 })
  dispatch(fetchLineItems(listingId))
  await vi.waitFor(() => expect(slice().errorOnLineItems?.message).toBe('screen:checkout:RateChanged'), 5000)
})
