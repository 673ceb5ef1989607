import type { Entities, Message } from '../domain/records.ts'
import type { MarketplaceClient } from './marketplace.ts'
import { normalizedIncluded, processJsonApiEntity, type Entity, type Included, type Resource } from './normalise.ts'
import type { QueryConfig } from './query.ts'
import { profilePictureOf } from './userRecord.ts'

export function messageRecord({ id, content, createdAt, relationships }: Entity, included: Included): Message {
  const sender = included.user?.[relationships.sender]
  return {
    _id: id,
    text: content,
    createdAt,
    user: {
      _id: relationships.sender,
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
  transform: ({ data, included }: { data: Resource; included?: readonly Resource[] }) => {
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
