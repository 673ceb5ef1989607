import type { Entities, Message } from '../domain/records.ts'
import type { MarketplaceClient } from './marketplace.ts'
import { normalizedIncluded, processJsonApiEntity } from './normalise.ts'
import type { QueryConfig } from './query.ts'
import type { Entity, Included, One } from './resources.ts'
import { profilePictureOf } from './userRecord.ts'

export function messageRecord(message: Entity<'message'>, included: Included): Message {
  const { id, content = '', createdAt, relationships } = message
  const { sender: senderId = '' } = relationships
  const sender = included.user?.[senderId]
  return {
    _id: id,
    text: content,
    createdAt,
    user: {
      _id: senderId,
      name: sender?.profile?.displayName,
      avatar: sender && profilePictureOf(sender, included),
    },
  }
}

const photoAddress = /https?:\/\/\S+\.(?:jpg|jpeg|gif|png|svg)/g

/** Photos travel as addresses within the text: the chat shows each by itself, and the words without them. */
export function messageItems(message: Entity<'message'>, included: Included): readonly Message[] {
  const whole = messageRecord(message, included)
  const photos = whole.text.match(photoAddress) ?? []
  const text = whole.text.replace(photoAddress, '').trim()
  return [
    ...photos.map((image, place) => ({ ...whole, _id: `${whole._id}_image_${place}`, text: '', image })),
    ...(text ? [{ ...whole, text }] : []),
  ]
}

interface Sent extends Pick<Entities, 'conversations'> {
  readonly messageSender: string
  /** Without the photos. */
  readonly messageContent: string
}

/** Writes to the other side of an order. */
export const querySendMessage = (
  client: MarketplaceClient,
  transactionId: string,
  content: string,
): QueryConfig<Sent> => ({
  call: () =>
    client.messages.send(
      { transactionId, content },
      {
        expand: true,
        include: ['sender', 'sender.profileImage'],
        'fields.image': ['variants.square-small', 'variants.square-small2x'],
      },
    ),
  transform: ({ data, included }: One<'message'>) => {
    const items = messageItems(processJsonApiEntity(data), normalizedIncluded(included))
    const { user, text } = items.at(-1) ?? {}
    return {
      conversations: { [transactionId]: items },
      messageSender: user?._id ?? '',
      messageContent: text ?? '',
    }
  },
  update: {
    conversations: (now, next) => ({
      ...now,
      [transactionId]: [...(next[transactionId] ?? []), ...(now[transactionId] ?? [])],
    }),
  },
})
