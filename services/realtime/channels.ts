import { randomUUID } from 'node:crypto'
import type { WebSocket } from 'ws'
import type { Data } from '../../app/domain/records/records.ts'
import type { Frame } from './frames.ts'

/** Something said on a channel: to all who are there. */
export interface Broadcast {
  /** The bare name of the channel: for a show its id. */
  readonly topic: string
  readonly event: string
  readonly payload: Data
}

/** Whoever can be seen on a channel. */
export interface Party {
  readonly key: string
}

/** One device on one channel. */
export interface Member extends Party {
  readonly socket: WebSocket
  readonly hear: (frame: Frame) => void
  readonly joinRef: Frame['joinRef']
  readonly hearsItself: boolean
  /** Whether it is told that its broadcasts went out. */
  readonly hearsOutcome: boolean
}

interface Channel {
  readonly members: Set<Member>
  readonly present: Map<Party, Data>
}

/** How clients name a channel. */
const fullName = (topic: string) => `realtime:${topic}`

export const createChannels = () => {
  const channels = new Map<string, Channel>()
  const channelOf = (topic: string) => {
    const channel = channels.get(topic) ?? { members: new Set(), present: new Map() }
    channels.set(topic, channel)
    return channel
  }

  const tell = (members: Iterable<Member>, frame: Frame) => {
    for (const { hear } of members) hear(frame)
  }

  /** What a party says of itself, anew with each call; without a word it is gone. */
  const track = (topic: string, party: Party, words?: Data) => {
    const { members, present } = channelOf(topic)
    const before = present.get(party)
    const now = words && { ...words, phx_ref: randomUUID() }
    if (now) present.set(party, now)
    else present.delete(party)
    const side = (entry?: Data) => (entry ? { [party.key]: { metas: [entry] } } : {})
    const payload = { joins: side(now), leaves: side(before) }
    if (before || now) tell(members, { topic: fullName(topic), event: 'presence_diff', payload })
  }

  const leave = (topic: string, member: Member) => {
    channelOf(topic).members.delete(member)
    track(topic, member)
  }

  const memberOn = (topic: string, socket: WebSocket) =>
    [...channelOf(topic).members].find(member => member.socket === socket)

  return {
    memberOn,
    track,
    leave,
    join(topic: string, member: Member) {
      const earlier = memberOn(topic, member.socket)
      if (earlier) leave(topic, earlier)
      channelOf(topic).members.add(member)
    },
    entryOf: (topic: string, party: Party) => channelOf(topic).present.get(party),
    /** By key: one may be there with several devices. */
    presence(topic: string) {
      const state: Record<string, { metas: Data[] }> = Object.create(null)
      for (const [{ key }, entry] of channelOf(topic).present) (state[key] ??= { metas: [] }).metas.push(entry)
      return state
    },
    /** To all who are there; to its speaker only if they asked for it. Without a speaker it comes from the services. */
    send({ topic, event, payload }: Broadcast, speaker?: Member) {
      const members = [...channelOf(topic).members].filter(member => member !== speaker || member.hearsItself)
      const content = { type: 'broadcast', event, payload }
      tell(members, { topic: fullName(topic), event: 'broadcast', payload: content })
    },
    /** The channel fails for all who are there: they have to join again. */
    fail(topic: string) {
      const members = [...channelOf(topic).members]
      channelOf(topic).members.clear()
      for (const member of members) {
        const { joinRef, hear } = member
        hear({ joinRef, ref: joinRef, topic: fullName(topic), event: 'phx_error', payload: {} })
        track(topic, member)
      }
    },
    /** Breaks the connection of every device on which somebody is present, on whatever channel. */
    cutOff(userId: string) {
      for (const { members, present } of channels.values())
        for (const member of members) if (present.get(member)?.userId === userId) member.socket.terminate()
    },
    /** All is as at the start. */
    clear: () => channels.clear(),
    /** A device is gone from all channels. */
    lose(socket: WebSocket) {
      for (const topic of channels.keys()) {
        const member = memberOn(topic, socket)
        if (member) leave(topic, member)
      }
    },
  }
}

export type Channels = ReturnType<typeof createChannels>
