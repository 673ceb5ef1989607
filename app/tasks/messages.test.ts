// @vitest-environment node
import { beforeAll, expect, test, vi } from 'vitest'
import { createClient } from '../../services/testing.ts'
import { testServer } from '../../services/testServer.ts'
import type { MarketplaceClient } from '../api/marketplace.ts'
import type { TokenStore } from '../api/tokenStore.ts'
import { sendNewMessage } from '../store/messages.ts'
import { createAppStore } from '../store/store.ts'
import type { messagesWatcher } from './messages.ts'

const server = testServer()
const { control } = server
let watcher: typeof messagesWatcher

beforeAll(async () => {
  vi.stubEnv('EXPO_PUBLIC_SERVICES_URL', server.url)
  watcher = (await import('./messages.ts')).messagesWatcher
}, 60_000)

test('messages arrive in their order, newest first in the chat; one that fails stops no other', async () => {
  const { client, signIn } = createClient(server.url)
  await signIn('iris')
  const services = { client: client as unknown as MarketplaceClient, tokenStore: {} as TokenStore }
  const { dispatch, getState } = createAppStore([watcher], services, () => {})
  const { orders } = (await control('GET', 'names')) as { orders: Record<string, string> }
  const id = orders['order-purchased']!

  await control('POST', 'fail', { path: '*messages/send', match: 'two', status: 500 })
  const wasSent = vi.fn()
  dispatch(sendNewMessage(id, 'one', [], true, () => wasSent('one')))
  dispatch(sendNewMessage(id, 'two', [], false, () => wasSent('two')))
  dispatch(sendNewMessage(id, 'three', [], false, () => wasSent('three')))
  await vi.waitFor(() => expect(wasSent.mock.calls.flat()).toEqual(['one', 'three']))

  expect(getState().entities.conversations[id]!.map(({ text }) => text)).toEqual(['three', 'one'])
  expect(getState().MyMessagesScreen.result).toBe('success')
  await vi.waitFor(async () =>
    expect(await control('GET', 'data/events')).toMatchObject([{ eventType: 'NEW_MESSAGE', messageContent: 'three' }]),
  )
})
