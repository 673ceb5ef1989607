import type { UnknownAction } from '@reduxjs/toolkit'
import { action } from './actions.ts'
import { byId, reducer } from './reducer.ts'
import type { RootState } from './root.ts'
import type { PickedPicture } from './user.ts'

/** A message on its way, and what has been done for it. */
export interface Outgoing {
  readonly id: string
  readonly text: string
  readonly photos: readonly OutgoingPhoto[]
  readonly hasFailed?: boolean
  /**
   * The id of the newest message when this one was sent, empty if there was none: until it is known what became of it,
   * it may be among those that came later.
   */
  readonly sentAfter?: string
}
interface OutgoingPhoto extends PickedPicture {
  /** Where others find it, once it is uploaded. */
  readonly address?: string
}
/** What somebody has written to the other side of an order, and nobody has got yet. */
export interface Unsent {
  readonly writerId: string
  /** Still in the field. */
  readonly draft: string
  /** The oldest first. */
  readonly outbox: readonly Outgoing[]
}
type AllUnsent = Readonly<Record<string, Unsent>>

const about = (txId: string, id: string) => ({ txId, id })

export const draftTyped = action('MESSAGE_TYPED', (txId: string, writerId: string, draft: string) => ({
  txId,
  writerId,
  draft,
}))
/** Sends a message, or one that failed once more. */
export const sendNewMessage = action('SEND_MESSAGE_REQUESTED', (txId: string, writerId: string, message: Outgoing) => ({
  txId,
  writerId,
  message,
}))
export const messageChanged = action(
  'SEND_MESSAGE_CHANGED',
  (txId: string, id: string, changes: Partial<Omit<Outgoing, 'id'>>) => ({ txId, id, changes }),
)
export const messageSent = action('SEND_MESSAGE_SUCCESS', about)
export const messageDropped = action('SEND_MESSAGE_DROPPED', about)
/** As this device kept it from an earlier run of the app. */
export const unsentRestored = action('SEND_MESSAGE_RESTORED', (unsent: AllUnsent) => ({ unsent }))

const without = (outbox: Unsent['outbox'], gone: string) => outbox.filter(({ id }) => id !== gone)

const nothing: Unsent = { writerId: '', draft: '', outbox: [] }
const one = byId(
  'txId',
  reducer(nothing, ({ on }) => [
    // Somebody else may have signed in since: it is none of their business.
    on([draftTyped, sendNewMessage], (now, { writerId }) =>
      now.writerId === writerId ? {} : { ...nothing, writerId },
    ),
    on(draftTyped, (_, { draft }) => ({ draft })),
    on(sendNewMessage, ({ outbox }, { message }) => ({
      outbox: [...without(outbox, message.id), { ...message, hasFailed: false }],
    })),
    on(messageChanged, ({ outbox }, { id, changes }) => ({
      outbox: outbox.map(message => (message.id === id ? { ...message, ...changes } : message)),
    })),
    on([messageSent, messageDropped], ({ outbox }, { id }) => ({ outbox: without(outbox, id) })),
  ]),
)

/** Nobody sends any more what was on its way: each message waits for another try. */
export const interrupted = (all: AllUnsent): AllUnsent =>
  Object.fromEntries(
    Object.entries(all).map(([txId, { outbox, ...rest }]) => [
      txId,
      { ...rest, outbox: outbox.map(message => ({ ...message, hasFailed: true })) },
    ]),
  )

export const unsentMessages = (now: AllUnsent = {}, action: UnknownAction): AllUnsent =>
  unsentRestored.match(action) ? { ...interrupted(action.unsent), ...now } : one(now, action)

/** Whether a message arrived although no answer told so. */
export function hasArrived({ sentAfter, text, photos }: Outgoing, { entities }: RootState, txId: string) {
  const { conversations, myUser } = entities
  if (sentAfter === undefined) return false
  const all = conversations[txId] ?? []
  const before = all.findIndex(({ _id }) => _id === sentAfter)
  const photo = photos[0]?.address
  return all
    .slice(0, before < 0 ? undefined : before)
    .some(({ user, ...item }) => user._id === myUser.id && (photo ? item.image === photo : item.text === text))
}

export const selectUnsent =
  (txId: string) =>
  ({ unsentMessages, entities }: RootState) => {
    const unsent = unsentMessages[txId]
    return unsent && unsent.writerId === entities.myUser.id ? unsent : nothing
  }
