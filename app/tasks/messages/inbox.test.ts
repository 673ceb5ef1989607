// @vitest-environment node
import { beforeAll, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { createClient } from '../../../services/testing.ts'
import { testServer } from '../../../services/testServer.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { updateRecords } from '../../store/entities.ts'
import { fetchMyMessages, selectInbox } from '../../store/messages/inbox.ts'
import { createAppStore } from '../../store/store.ts'
import type { messagesWatcher } from './inbox.ts'

const server = testServer()
const { control } = server
let watcher: typeof messagesWatcher

beforeAll(async () => {
  vi.stubEnv('EXPO_PUBLIC_SERVICES_URL', server.url)
  watcher = (await import('./inbox.ts')).messagesWatcher
}, 60_000)

async function openInbox() {
  const { client, signIn } = createClient(server.url)
  await signIn('noah')
  const services = { client: client as unknown as MarketplaceClient, tokenStore: {} as TokenStore }
  const { dispatch, getState } = createAppStore([watcher], services, () => {})
  const read = async (isNewSearch: boolean, isRefreshing = false) => {
    dispatch(fetchMyMessages('customer', { isNewSearch, isRefreshing }))
    const inbox = () => selectInbox('customer')(getState())
    await vi.waitFor(() => expect(inbox().isLoading).toBe(false))
    return inbox()
  }
  return { read, dispatch, getState }
}

test('pages without a conversation are passed over; a refresh reads as far as the list reached', async () => {
  const pageful = 50
  // Of each of these pages only the last order has a word in it, of the newest none.
  const talks = [`quiet-${2 * pageful}`, `quiet-${3 * pageful}`]
  const quiet = Array.from({ length: 3 * pageful }, (_, place) => `quiet-${place + 1}`)
  await control('POST', 'put', [
    ...quiet.map((id, place) => ({
      kind: 'order',
      id,
      values: { customer: 'noah', state: 'canceled', at: `-${place + 1}h` },
    })),
    ...talks.map(order => ({ kind: 'message', id: `in ${order}`, values: { order } })),
  ])
  const { orders } = (await control('GET', 'names')) as { orders: Record<string, string> }
  const [first, second] = talks.map(name => orders[name])

  const { read, getState } = await openInbox()
  expect(await read(true)).toMatchObject({ messagesToView: [first], hasNextPage: true })
  expect(await read(false)).toMatchObject({ messagesToView: [first, second], hasNextPage: false })

  // Whoever waits for an answer now comes first, also from the last page.
  await control('POST', 'put', {
    kind: 'order',
    id: talks[1],
    values: { metadata: { messageNotRodeByCustomer: true } },
  })
  expect(await read(true)).toMatchObject({ messagesToView: [second, first], hasNextPage: false })
  expect(selectInbox('provider')(getState())).toMatchObject({ messagesToView: [], result: null })
})

test('where nobody has written yet, all orders are read once, and again when there is news', async () => {
  const services = controlOf(server.url)
  const orders = Array.from({ length: 120 }, (_, place) => ({ id: `mute-${place + 1}`, at: `-${place + 1}h` }))
  await control(
    'POST',
    'put',
    orders.map(({ id, at }) => ({ kind: 'order', id, values: { customer: 'noah', state: 'canceled', at } })),
  )
  const { read, dispatch } = await openInbox()
  const asked = async () => (await services.requests('*transactions/query')).length
  const silent = { messagesToView: [], error: null }
  expect(await read(true)).toMatchObject(silent)
  expect(await asked()).toBe(3)
  expect(await read(true)).toMatchObject(silent)
  expect(await asked()).toBe(4)

  await services.put('message', { order: 'mute-120' })
  dispatch(updateRecords({ myUser: now => ({ ...now, privateData: { messagesBadge: 1 } }) }))
  expect((await read(true)).messagesToView).toHaveLength(1)
})
