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

interface Sent extends Pick<Entities, 'conversations'> {
  readonly message: Message
}

/** Writes to the other side of an order. */
export const sendText = (client: MarketplaceClient, transactionId: string, content: string): QueryConfig<Sent> => ({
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
    const message = messageRecord(processJsonApiEntity(data), normalizedIncluded(included))
    return { message, conversations: { [transactionId]: [message] } }
  },
  update: {
    conversations: (now, next) => ({
      ...now,
      [transactionId]: [...(next[transactionId] ?? []), ...(now[transactionId] ?? [])],
    }),
  },
})
