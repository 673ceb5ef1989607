import { RealtimeClient } from '@supabase/realtime-js'
import { afterEach, expect, vi } from 'vitest'

interface Connect {
  readonly url?: string
  readonly heartbeatIntervalMs?: number
}

interface Join {
  readonly client?: RealtimeClient
  readonly topic?: string
  readonly broadcast?: { readonly self?: boolean; readonly ack?: boolean }
  readonly presence?: { readonly key: string }
}

/** Devices with the client that the app uses. They hang up after each test. */
export const testDevices = (server: { readonly url: string }) => {
  const clients: RealtimeClient[] = []
  afterEach(() => Promise.all(clients.splice(0).map(client => client.removeAllChannels())))

  const connect = ({ url = server.url, heartbeatIntervalMs }: Connect = {}) => {
    const client = new RealtimeClient(`${url}/services/realtime/realtime/v1`, {
      params: { apikey: 'any' },
      reconnectAfterMs: () => 20,
      heartbeatIntervalMs,
    })
    clients.push(client)
    return client
  }

  /** A device joins a channel and notes what it hears there, and how the channel fares. */
  const join = async ({ client = connect(), topic = 'a-show', ...config }: Join = {}) => {
    const channel = client.channel(topic, { config })
    const heard: [event: string, payload: object][] = []
    const states: string[] = []
    channel.on('broadcast', { event: '*' }, ({ event, payload }) => heard.push([event, payload]))
    channel.on('presence', { event: 'sync' }, () => undefined)
    channel.subscribe(state => states.push(state))
    await vi.waitFor(() => expect(states).not.toEqual([]))
    return {
      client,
      channel,
      heard,
      states,
      say: (event: string, payload: object, timeout?: number) =>
        channel.send({ type: 'broadcast', event, payload }, { timeout }),
      /** What those who are there say of themselves, by key. */
      present: () => channel.presenceState() as Record<string, object[]>,
    }
  }
  return { connect, join }
}
