// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../services/controlOf.ts'
import { testServer } from '../../services/testServer.ts'
import { printLabel, requestLiveLabel } from '../store/booking.ts'
import { labelsWatcher } from './labels.ts'
import { openApp, pointTo } from './testApp.ts'

const server = testServer()
const services = () => controlOf(server.url)
beforeEach(() => pointTo(server.url))

test('a seller gets the label of an order, and none before it is paid', async () => {
  const { orders } = await services().names()
  const { dispatch, getState } = await openApp(server.url, 'fern', [labelsWatcher])
  const print = async (name: string) => {
    dispatch(printLabel(orders[name]!))
    await vi.waitFor(() => expect(getState().bookingScreen.isLoadingLabel).toBe(false))
    return getState().bookingScreen.labelUrl
  }
  expect(await print('order-negotiation')).toBeNull()
  expect(await print('order-purchased')).toContain(`/labels/${orders['order-purchased']}`)
})

test('the labels of a live show come by mail', async () => {
  const { orders } = await services().names()
  await services().put('order', { protectedData: { liveId: 'friday' } }, 'order-purchased')
  const { dispatch } = await openApp(server.url, 'fern', [labelsWatcher])
  dispatch(requestLiveLabel('friday'))
  await vi.waitFor(async () => {
    const [mail] = (await services().data('mails')).filter(({ about }) => about === 'live-labels')
    expect(JSON.stringify(mail)).toContain(`/labels/${orders['order-purchased']}`)
  })
})
