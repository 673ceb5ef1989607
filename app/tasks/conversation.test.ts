// @vitest-environment node
import { beforeAll, expect, test, vi } from 'vitest'
import { createClient } from '../../services/testing.ts'
import { testServer } from '../../services/testServer.ts'
import type { MarketplaceClient } from '../api/marketplace.ts'
import type { TokenStore } from '../api/tokenStore.ts'
import { sendNewMessage } from '../store/conversation.ts'
import { createAppStore } from '../store/store.ts'
import type { conversationWatcher } from './conversation.ts'

const server = testServer()
const { control } = server
let watcher: typeof conversationWatcher

beforeAll(async () => {
  vi.stubEnv('EXPO_PUBLIC_SERVICES_URL', server.url)
  watcher = (await import('./conversation.ts')).conversationWatcher
}, 60_000)

test('messages arrive in their order, newest first in the chat; one that fails stops no other', async () => {
  const { client, signIn } = createClient(server.url)
  await signIn('iris')
  const services = { client: client as unknown as MarketplaceClient, tokenStore: {} as TokenStore }
  const { dispatch, getState } = createAppStore([watcher], services, () => {})
  const { orders } = (await control('GET', 'names')) as { orders: Record<string, string> }
  const id = orders['order-purchased']!

  await control('POST', 'fail', { path: '*messages/send', match: 'two', status: 500 })
  dispatch(sendNewMessage(id, 'one'))
  dispatch(sendNewMessage(id, 'two'))
  dispatch(sendNewMessage(id, 'three'))
  await vi.waitFor(() =>
    expect(getState().entities.conversations[id]?.map(({ text }) => text)).toEqual(['three', 'one']),
  )
  await vi.waitFor(async () =>
    expect(await control('GET', 'data/events')).toMatchObject(
      ['one', 'three'].map(messageContent => ({ eventType: 'NEW_MESSAGE', messageContent })),
    ),
  )
})
