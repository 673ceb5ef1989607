import { needed, record, text } from '../../domain/shape.ts'
import { type Channel, openChannel } from './channel.ts'

// The side messages of a video call, under the names by which the video vendor's own messaging goes. They travel on a
// channel that everybody may join.

export interface TextMessage {
  readonly text: string
}
export interface Member {
  readonly userId: string
}

export interface MessagingEvents {
  /** Somebody wrote to this member alone. */
  MessageReceived(message: TextMessage, peerId: string): void
  ChannelMessageReceived(message: TextMessage, member: Member): void
  /** Also of somebody whose connection was lost meanwhile: they missed what was said. */
  ChannelMemberJoined(member: Member): void
  /** The channel has this member, for the first time or again: now others hear of it. */
  ConnectionStateChanged(isConnected: boolean): void
  TokenExpired(): void
}

/** What cannot be sent or joined rejects. */
export interface MessagingClient {
  loginV2(userId: string, token?: string): Promise<void>
  renewToken(token: string): Promise<void>
  /** One at a time. If it fails, it is tried again until somebody leaves. */
  joinChannel(name: string): Promise<void>
  leaveChannel(): Promise<void>
  sendMessage(message: TextMessage): Promise<void>
  sendMessageToPeerV2(peerId: string, message: TextMessage): Promise<void>
  addListener<Name extends keyof MessagingEvents>(name: Name, listener: MessagingEvents[Name]): void
  removeAllListeners(): void
}

interface Said {
  readonly from: string
  /** Without it, all are meant. */
  readonly to?: string
  /** Without it, somebody has joined. */
  readonly text?: string
}
const saidOf = record<Said>({ from: needed(text), to: text, text })

/** Each view of a call has a client of its own, so that closing one leaves the others alone. */
export function createMessagingClient(): MessagingClient {
  const listeners: { [Name in keyof MessagingEvents]?: MessagingEvents[Name] } = {}
  let myId = ''
  let channel: Channel | undefined

  function hear(payload: unknown) {
    const said = saidOf(payload)
    if (!said || said.from === myId || (said.to ?? myId) !== myId) return
    const member = { userId: said.from }
    if (said.text === undefined) listeners.ChannelMemberJoined?.(member)
    else if (said.to) listeners.MessageReceived?.({ text: said.text }, said.from)
    else listeners.ChannelMessageReceived?.({ text: said.text }, member)
  }

  async function say(said: Omit<Said, 'from'>) {
    if (!(await channel?.broadcast('message', { ...said, from: myId }))) throw new Error('The message was not sent')
  }

  return {
    // The channel asks for no token.
    async loginV2(userId) {
      myId = userId
    },
    async renewToken() {},
    joinChannel: name =>
      new Promise((resolve, reject) => {
        channel?.leave()
        channel = openChannel(`rtm:${name}`, {
          onBroadcast: (_, payload) => hear(payload),
          onStatus(status) {
            const isConnected = status === 'joined'
            if (isConnected) {
              say({}).catch(() => {})
              resolve()
            } else reject(new Error(`The channel ${status}`))
            listeners.ConnectionStateChanged?.(isConnected)
          },
        })
      }),
    async leaveChannel() {
      channel?.leave()
      channel = undefined
    },
    sendMessage: ({ text }) => say({ text }),
    sendMessageToPeerV2: (to, { text }) => say({ to, text }),
    addListener(name, listener) {
      listeners[name] = listener
    },
    removeAllListeners() {
      for (const name of Object.keys(listeners)) delete listeners[name as keyof MessagingEvents]
    },
  }
}
