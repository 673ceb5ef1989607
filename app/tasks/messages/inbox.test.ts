// @vitest-environment node
import { beforeAll, expect, test, vi } from 'vitest'
import { createClient } from '../../../services/testing.ts'
import { testServer } from '../../../services/testServer.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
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

  const { client, signIn } = createClient(server.url)
  await signIn('noah')
  const services = { client: client as unknown as MarketplaceClient, tokenStore: {} as TokenStore }
  const { dispatch, getState } = createAppStore([watcher], services, () => {})
  const read = async (isNewSearch: boolean) => {
    dispatch(fetchMyMessages('customer', { isNewSearch }))
    const inbox = () => selectInbox('customer')(getState())
    await vi.waitFor(() => expect(inbox().isLoading).toBe(false))
    return inbox()
  }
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
