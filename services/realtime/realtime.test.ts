// @vitest-environment node
import { RealtimeClient } from '@supabase/realtime-js'
import { afterEach, expect, test, vi } from 'vitest'
import { testServer } from '../testServer.ts'

const server = testServer()
const show = 'a-show'
const clients: RealtimeClient[] = []
afterEach(() => Promise.all(clients.splice(0).map(client => client.removeAllChannels())))

const connect = () => {
  const client = new RealtimeClient(`${server.url}/services/realtime/realtime/v1`, { params: { apikey: 'any' } })
  clients.push(client)
  return client
}

interface Join {
  readonly client?: RealtimeClient
  readonly topic?: string
  readonly broadcast?: { readonly self?: boolean; readonly ack?: boolean }
  readonly presence?: { readonly key: string }
}

/** A device joins a channel and notes what it hears there and how the channel fares. */
const join = async ({ client = connect(), topic = show, ...config }: Join = {}) => {
  const channel = client.channel(topic, { config })
  const heard: unknown[] = []
  const states: string[] = []
  channel.on('broadcast', { event: '*' }, ({ event, payload }) => heard.push([event, payload]))
  channel.on('presence', { event: 'sync' }, () => undefined)
  channel.subscribe(state => states.push(state))
  await vi.waitFor(() => expect(states).not.toEqual([]))
  const say = (event: string, payload: object) => channel.send({ type: 'broadcast', event, payload })
  return { client, channel, heard, states, say }
}

test('a broadcast reaches all on its channel, its speaker only if they ask for it', async () => {
  const [host, viewer, elsewhere] = [
    await join({ broadcast: { self: true, ack: true } }),
    await join(),
    await join({ topic: 'other' }),
  ]
  expect(await host.say('chat', { message: 'Grüße 🌱' })).toBe('ok')
  await viewer.say('chat', { message: 'hello' })
  const both = [
    ['chat', { message: 'Grüße 🌱' }],
    ['chat', { message: 'hello' }],
  ]
  await vi.waitFor(() => expect(host.heard).toEqual(both))
  expect(viewer.heard).toEqual(both.slice(0, 1))
  expect(elsewhere.heard).toEqual([])
})
