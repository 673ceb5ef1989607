import type { Data } from '../../app/domain/records/records.ts'

/** Something said on a channel: to all who are there. */
export interface Broadcast {
  /** The bare name of the channel: for a show its id. */
  readonly topic: string
  readonly event: string
  readonly payload: Data
}

export interface Channels {
  /** The services say something themselves. */
  send(broadcast: Broadcast): void
}

export const createChannels = (): Channels => ({ send: () => undefined })
