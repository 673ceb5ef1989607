// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { showAlert } from '../../device/alert'
import { openUrl } from '../../device/links/openUrl'
import type { Made } from '../../store/actions.ts'
import { printLabel, requestLiveLabel, selectOrderPage } from '../../store/orders/orders.ts'
import { openApp, pointTo } from '../testApp.ts'
import { labelsWatcher } from './labels.ts'

vi.mock('../../device/alert')
vi.mock('../../device/links/openUrl')

const server = testServer()
const services = () => controlOf(server.url)
beforeEach(() => {
  vi.clearAllMocks()
  pointTo(server.url)
})

async function open(username: string) {
  const { orders } = await services().names()
  const { dispatch, getState } = await openApp(server.url, username, [labelsWatcher])
  const ask = async (name: string, request: (id: string) => Made<string, object> = printLabel) => {
    const id = orders[name]!
    dispatch(request(id))
    await vi.waitFor(() => expect(selectOrderPage(id)(getState()).resultOnLabel).not.toBeNull())
    return selectOrderPage(id)(getState()).errorOnLabel?.status
  }
  return { orders, ask }
}

test('a seller gets the label of an order, and none before it is paid', async () => {
  const { orders, ask } = await open('fern')
  expect(await ask('order-negotiation')).toBe(409)
  expect(openUrl).not.toHaveBeenCalled()
  expect(await ask('order-purchased')).toBeUndefined()
  expect(openUrl).toHaveBeenCalledWith(expect.stringContaining(`/labels/${orders['order-purchased']}`))
})

test('a label that was made without telling is opened all the same', async () => {
  const { orders, ask } = await open('fern')
  await services().fail({ path: '*create-shipping-transaction', drop: 'after' })
  expect(await ask('order-purchased')).toBeUndefined()
  expect(openUrl).toHaveBeenCalledExactlyOnceWith(expect.stringContaining(`/labels/${orders['order-purchased']}`))
})

test('the labels of a live show come by mail, which nobody is promised who does not get it', async () => {
  const { orders, ask } = await open('holly')
  const [order] = (await services().data('orders')).filter(({ id }) => id === orders['order-live'])
  const mailAll = (id: string) => requestLiveLabel(id, String(order!.protectedData.liveId))
  await services().fail({ path: '*live-stream-shipping-email', status: 500 })
  expect(await ask('order-live', mailAll)).toBe(500)
  // Whoever has left the page would wait for them.
  expect(showAlert).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ title: expect.stringMatching(/did not work$/) }),
  )
  expect(await ask('order-live', mailAll)).toBeUndefined()
  expect(showAlert).toHaveBeenCalledTimes(2)
  const [mail] = (await services().data('mails')).filter(({ about }) => about === 'live-labels')
  expect(JSON.stringify(mail)).toContain(`/labels/${orders['order-live']}`)
})
