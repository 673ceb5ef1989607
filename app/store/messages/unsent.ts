import type { UnknownAction } from '@reduxjs/toolkit'
import { valueAt } from '../../domain/formValues.ts'
import { action } from '../actions.ts'
import { byId, reducer } from '../reducer.ts'
import type { RootState } from '../root.ts'
import { deleteToken } from '../session.ts'
import { selectLeftForms } from '../typed.ts'
import type { PickedPicture } from '../users/user.ts'

/** In one message. */
export const mostPhotos = 10

/** A message on its way, and what has been done for it. */
export interface Outgoing {
  readonly id: string
  readonly text: string
  readonly photos: readonly OutgoingPhoto[]
  readonly hasFailed?: boolean
  /** Photos were lost before they got anywhere. */
  readonly lacksPhotos?: boolean
  /**
   * The id of the newest message when this one was first sent, empty if there was none. Until a refusal tells that it
   * will not come, it may be among the later ones.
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
  /** Ids of messages that came of others from here: the same words may have been sent twice. */
  readonly counted?: readonly string[]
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
export const messageSent = action('SEND_MESSAGE_SUCCESS', (txId: string, id: string, arrivedAs: string) => ({
  txId,
  id,
  arrivedAs,
}))
export const messageDropped = action('SEND_MESSAGE_DROPPED', about)
/** As an earlier run of the app left it. */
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
    on(messageSent, ({ outbox, counted = [] }, { arrivedAs }) => ({
      counted: outbox.length > 0 ? [...counted, arrivedAs] : [],
    })),
  ]),
)

/** Nobody sends any more what was on its way: each message waits for another try. */
const interrupted = (all: AllUnsent): AllUnsent =>
  Object.fromEntries(
    Object.entries(all).map(([txId, { outbox, ...rest }]) => [
      txId,
      { ...rest, outbox: outbox.map(message => ({ ...message, hasFailed: true })) },
    ]),
  )

/** Browsers forget a photo along with the page on which it was chosen. */
const isForgotten = ({ address, uri }: OutgoingPhoto) => !address && uri.startsWith('blob:')

const withoutForgotten = (message: Outgoing): Outgoing => ({
  ...message,
  photos: message.photos
    .filter(photo => !isForgotten(photo))
    .map(({ uri, ...photo }) => ({ ...photo, uri: photo.address ?? uri })),
  lacksPhotos: message.lacksPhotos || message.photos.some(isForgotten),
})

/** Somebody may have written before it was read. */
function joined(left: Unsent, now: Unsent = { ...nothing, writerId: left.writerId }): Unsent {
  if (now.writerId !== left.writerId) return now
  return {
    ...now,
    draft: now.draft || left.draft,
    outbox: [...left.outbox.map(withoutForgotten), ...now.outbox],
    counted: [...(left.counted ?? []), ...(now.counted ?? [])],
  }
}

const restored = (now: AllUnsent, left: AllUnsent): AllUnsent => ({
  ...now,
  ...Object.fromEntries(Object.entries(interrupted(left)).map(([txId, one]) => [txId, joined(one, now[txId])])),
})

/** Nothing stays of whoever logs out themselves. */
const withoutWriter = (all: AllUnsent, userId: string) =>
  Object.fromEntries(Object.entries(all).filter(([, { writerId }]) => writerId && writerId !== userId))

export function unsentMessages(now: AllUnsent = {}, action: UnknownAction): AllUnsent {
  if (deleteToken.match(action)) return interrupted(action.isSessionLost ? now : withoutWriter(now, action.userId))
  return unsentRestored.match(action) ? restored(now, action.unsent) : one(now, action)
}

/** No answer came: it may have arrived, or arrive yet. */
export const isInDoubt = ({ hasFailed, sentAfter }: Outgoing) => hasFailed === true && sentAfter !== undefined

/** What became of the messages that wait for another try; what surely did not arrive comes first. */
export const selectFailure = (txId: string) => (state: RootState) => {
  const failed = selectUnsent(txId)(state).outbox.filter(({ hasFailed }) => hasFailed)
  if (failed.length === 0) return undefined
  return failed.every(isInDoubt) ? 'NoAnswerYet' : 'NotSent'
}

/** The messages that a log-out would lose: on their way, still in their field, or a question to a seller. */
export function selectUnsentTexts(state: RootState): readonly string[] {
  const mine = Object.values(state.unsentMessages).filter(({ writerId }) => writerId === state.entities.myUser.id)
  const questions = selectLeftForms('AskListingInformation')(state).map(({ entered }) =>
    String(valueAt(entered.values, 'message') ?? ''),
  )
  const typed = [...mine.map(({ draft }) => draft), ...questions].filter(Boolean)
  return [...mine.flatMap(({ outbox }) => outbox.map(({ text }) => text)), ...typed]
}

export const selectUnsent =
  (txId: string) =>
  ({ unsentMessages, entities }: RootState) => {
    const unsent = unsentMessages[txId]
    return unsent && unsent.writerId === entities.myUser.id ? unsent : nothing
  }
