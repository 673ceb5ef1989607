import { afterEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { settings } from '../../settings.ts'
import { keepChannel } from './keepChannel'

const server = testServer()
const open: ReturnType<typeof keepChannel>[] = []
afterEach(() => {
  open.splice(0).forEach(channel => channel.leave())
  vi.restoreAllMocks()
  vi.useRealTimers()
})

const show = 'a-show'
const pass = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))
/** On a slow connection it takes so many milliseconds until others see this device, which can fail, too. */
async function keep({ renewals = Infinity, slowness = 0, unseen = 0 } = {}) {
  const heard: unknown[] = []
  const count = { joined: 0, failed: 0 }
  Object.assign(settings, { realtimeBaseUrl: `${server.url}/services/realtime` })
  const channel = keepChannel(show, {
    onBroadcast: (_, payload) => heard.push(payload),
    onPresence: () => {},
    onJoined: async () => {
      count.joined++
      await pass(slowness)
      return count.joined > unseen
    },
    onLost: () => {},
    mayRenew: () => ++count.failed <= renewals,
  })
  open.push(channel)
  await vi.waitFor(() => expect(count.joined).toBe(1))
  return { channel, heard, count, control: controlOf(server.url) }
}

test('a channel that fails gives way to another, as often as it may', async () => {
  const { channel, heard, count, control } = await keep({ renewals: 1 })
  await control.channelError(show)
  // What is said before it is back goes out all the same.
  expect(await channel.broadcast('chat', { message: 'first' })).toBe(true)
  await vi.waitFor(() => expect(count).toEqual({ joined: 2, failed: 1 }))
  expect(await channel.broadcast('chat', { message: 'second' })).toBe(true)
  await vi.waitFor(() => expect(heard).toEqual([{ message: 'first' }, { message: 'second' }]))
  await control.channelError(show)
  await vi.waitFor(() => expect(count.failed).toBe(2))
})

test('of a new channel and an old one that comes back by itself, one is kept', async () => {
  const { heard, count, control } = await keep({ slowness: 1500 })
  await control.channelError(show)
  await pass(3500)
  await control.broadcast(show, 'chat', { message: 'still there?' })
  await vi.waitFor(() => expect(heard).toEqual([{ message: 'still there?' }]))
  expect(count).toEqual({ joined: 2, failed: 1 })
})

test('a channel on which nobody sees this device gives way, too', async () => {
  const { count } = await keep({ unseen: 1 })
  await vi.waitFor(() => expect(count).toEqual({ joined: 2, failed: 1 }))
})

test('a connection that dies without a word is missed within seconds', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  const { count } = await keep()
  vi.spyOn(WebSocket.prototype, 'send').mockImplementation(() => {})
  await vi.advanceTimersByTimeAsync(17_000)
  expect(count.failed).toBe(1)
})

test('where the network was gone, nothing has failed, and nothing goes out later', async () => {
  const { channel, heard, count } = await keep()
  const network = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  window.dispatchEvent(new Event('offline'))
  expect(await channel.broadcast('auctions', { bidAmount: 30 })).toBe(false)
  await pass(1000)
  expect(count.joined).toBe(1)
  network.mockReturnValue(true)
  window.dispatchEvent(new Event('online'))
  await vi.waitFor(() => expect(count).toEqual({ joined: 2, failed: 0 }))
  expect(heard).toEqual([])
})

test('what the service has lost is soon known not to have gone out', { timeout: 9000 }, async () => {
  const { channel, heard, control } = await keep()
  await control.fail({ method: 'WS', path: show, match: 'lost' })
  expect(await channel.broadcast('chat', { message: 'lost' })).toBe(false)
  expect(await channel.broadcast('chat', { message: 'lost' })).toBe(true)
  expect(heard).toEqual([{ message: 'lost' }])
})
