import { RealtimeClient } from '@supabase/realtime-js'
import { throttle } from '../../domain/throttle.ts'
import { settings } from '../../settings.ts'

/** Who is on a channel: what each device there tells of itself, by a key of the device. */
export type PresenceState<Entry> = Readonly<Record<string, readonly Entry[]>>

/** "ok" once joined; what is lost is tried again by itself, and may tell of more failures meanwhile. */
export type ChannelStatus = 'joined' | 'failed' | 'closed'

export interface ChannelListeners {
  /** Also of what this device says itself, once the service has passed it on. */
  readonly onBroadcast?: (event: string, payload: unknown) => void
  /** Whenever somebody has come or gone. */
  readonly onPresence?: (present: PresenceState<unknown>) => void
  readonly onStatus?: (status: ChannelStatus) => void
}

export interface Channel {
  readonly name: string
  /** Whether the service has it: only then do others hear of it. */
  broadcast(event: string, payload: object): Promise<boolean>
  /** Tells the others who is here; again after every join. */
  track(entry: object): Promise<boolean>
  leave(): void
}

/** After so many milliseconds without a word of the service, what was said counts as lost: bids are in a hurry. */
const patience = { timeout: 4000 }

/** When a show begins, hundreds come within moments: those of so many milliseconds are told at once. */
const crowding = 100

/** A connection takes a moment: whoever will soon join a channel can begin with it. */
export function connect() {
  const client = new RealtimeClient(`${settings.realtimeBaseUrl.replace(/^http/, 'ws')}/realtime/v1`, {
    params: { apikey: settings.realtimeKey },
    // A phone that changes from one network to another is not told that its connection is dead.
    heartbeatIntervalMs: 8000,
  })
  client.connect()
  return client
}

/**
 * Joins a channel. Each has a connection of its own: two views of one show may be open at once, or follow each other
 * closely, and the client knows only one channel of a name.
 */
export function openChannel(
  name: string,
  { onBroadcast, onPresence, onStatus }: ChannelListeners,
  client = connect(),
): Channel {
  // Without acknowledgement the client takes everything for sent.
  const channel = client.channel(name, { config: { broadcast: { self: true, ack: true } } })
  if (onBroadcast) channel.on('broadcast', { event: '*' }, ({ event, payload }) => onBroadcast(event, payload))

  let isLeft = false
  // Its `join` and `leave` come once for each person, and before the state has changed.
  if (onPresence)
    channel.on(
      'presence',
      { event: 'sync' },
      throttle(crowding, () => isLeft || onPresence(channel.presenceState())),
    )
  let isJoined = false
  channel.subscribe(status => {
    if (isLeft) return
    isJoined = status === 'SUBSCRIBED'
    onStatus?.(isJoined ? 'joined' : status === 'CLOSED' ? 'closed' : 'failed')
  })

  return {
    name,
    broadcast: async (event, payload) => {
      if (isLeft) return false
      if (isJoined) return (await channel.send({ type: 'broadcast', event, payload }, patience)) === 'ok'
      // Before the join there is another way, on which nobody tells it back.
      const wentOut = await channel.httpSend(event, payload, patience).then(
        ({ success }) => success,
        () => false,
      )
      if (wentOut) onBroadcast?.(event, payload)
      return wentOut
    },
    track: async entry => !isLeft && (await channel.track(entry as Record<string, unknown>)) === 'ok',
    leave: () => {
      isLeft = true
      void client.removeAllChannels().finally(() => client.disconnect())
    },
  }
}
