// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { home } from '../../../services/shopper.ts'
import { testServer } from '../../../services/testServer.ts'
import { selectCurrentShippingRate } from '../../store/live/purchaseSelectors.ts'
import { fetchUserShippingRates, retrieveShippingRate } from '../../store/live/shipping.ts'
import { pointTo } from '../testApp.ts'
import { kept } from '../testDevice.ts'
import { openShow } from './testBuyer.ts'

vi.mock('../../device/storage/storage', () => import('../testDevice.ts'))
vi.mock('../../device/lifecycle/retryLater', () => import('../testDevice.ts'))

const server = testServer()
let liveId: string

beforeEach(async () => {
  kept.clear()
  pointTo(server.url)
  liveId = (await controlOf(server.url).names()).shows['show-on-air']!
})

const open = async () => {
  const show = await openShow(server.url, liveId, 'iris')
  show.dispatch(retrieveShippingRate(liveId))
  return { ...show, chosen: () => selectCurrentShippingRate(liveId)(show.getState())?.object_id }
}

test('the rate that was chosen for a show is there when its room opens again, for the same address alone', async () => {
  const first = await open()
  await first.choose('ups_ground')
  await vi.waitFor(() => expect(kept.size).toBe(2))

  const second = await open()
  await vi.waitFor(() => expect(second.chosen()).toBe('ups_ground'))
  await second.moveTo({ ...home, zip: '11211' })
  expect(second.chosen()).toBeUndefined()
  second.dispatch(fetchUserShippingRates(liveId, second.hostId()))
  await vi.waitFor(() => expect(kept.size).toBe(1))
  await second.moveTo(home)
  expect(second.chosen()).toBeUndefined()
})

test('an address that lacks something is told by what the services say of it', async () => {
  const { dispatch, hostId, shipping, moveTo } = await open()
  await moveTo({ ...home, street1: '' })
  dispatch(fetchUserShippingRates(liveId, hostId()))
  await vi.waitFor(() =>
    expect(shipping().error).toMatchObject({ type: 'shipping', message: 'The delivery address is incomplete.' }),
  )
})

test('one lost answer on the way to the rates is asked for again', async () => {
  const { dispatch, hostId, shipping, moveTo } = await open()
  await moveTo(home)
  for (const path of ['*current_user/show', '/api/shipping-rates-from-user'])
    await controlOf(server.url).fail({ path, drop: 'before' })
  dispatch(fetchUserShippingRates(liveId, hostId()))
  await vi.waitFor(() => expect(shipping().isLoading).toBe(false), 10_000)
  expect(shipping()).toMatchObject({ error: null, result: 'success' })
})
