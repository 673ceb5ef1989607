import { joinMessages, joinNewest } from '../../domain/messages/joinMessages.ts'
import { takePhotos } from '../../domain/messages/takePhotos.ts'
import { mergeOrders } from '../../domain/orders/mergeOrders.ts'
import type { Entities, Message } from '../../domain/records/records.ts'
import { settings } from '../../settings.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { normalizedIncluded, processJsonApiEntity } from '../normalise.ts'
import { getBookingMapped } from '../orders/orderRecord.ts'
import { type Paged, pagedOf } from '../paged.ts'
import type { QueryConfig } from '../query.ts'
import type { Entity, Included, Many, One, Resource } from '../resources.ts'
import { mergeUsers, nameFields, profilePictureOf, usersIn } from '../users/userRecord.ts'

export function messageRecord(message: Entity<'message'>, included: Included): Message {
  const { id, content = '', createdAt, relationships } = message
  const { sender: senderId = '' } = relationships
  const sender = included.user?.[senderId]
  return {
    _id: id,
    content,
    text: content,
    createdAt,
    user: {
      _id: senderId,
      name: sender?.profile?.displayName,
      avatar: sender && profilePictureOf(sender, included),
    },
  }
}

/**
 * The chat shows each photo of a message by itself, and below them the words. As in the whole conversation, what comes
 * last stands first.
 */
export function messageItems(message: Entity<'message'>, included: Included): readonly Message[] {
  const whole = messageRecord(message, included)
  const { words, photos } = takePhotos(whole.text, settings)
  return [
    // One that says nothing is none to look at, but one of those that were read.
    ...(words || photos.length === 0 ? [{ ...whole, text: words }] : []),
    ...photos.map((image, place) => ({ ...whole, _id: `${whole._id}_image_${place}`, text: '', image })).reverse(),
  ]
}

const withSender = {
  include: ['sender', 'sender.profileImage'],
  'fields.user': nameFields,
  'fields.image': ['variants.square-small'],
}

/** As many as an answer may have. */
export const messagesPerPage = 100

interface Read extends Pick<Entities, 'conversations' | 'users' | 'bookings'>, Paged {}

/** Reads one page of a conversation, the newest first. Messages bring their order along: without one there is none. */
export const queryFetchConversation = (client: MarketplaceClient, txId: string, page = 1): QueryConfig<Read> => ({
  call: () =>
    client.messages.query({
      ...withSender,
      transaction_id: txId,
      include: [...withSender.include, 'transaction'],
      page,
      per_page: messagesPerPage,
    }),
  transform: (answer: Many<'message'>) => {
    const { data = [], included = [] } = answer
    const known = normalizedIncluded(included)
    const items = data.flatMap(message => messageItems(processJsonApiEntity(message), known))
    const order = included.find(({ type }) => type === 'transaction') as Resource<'transaction'> | undefined
    return {
      ...pagedOf(answer),
      conversations: { [txId]: items },
      users: usersIn(known),
      bookings: order ? { [txId]: { ...getBookingMapped(order, known), lastMessageAt: items[0]?.createdAt } } : {},
    }
  },
  update: {
    conversations: (now, { [txId]: next = [] }) => {
      const joined = (page === 1 ? joinNewest : joinMessages)(now[txId], next)
      return joined === now[txId] ? now : { ...now, [txId]: joined }
    },
    users: mergeUsers,
    bookings: mergeOrders,
  },
})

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
  call: () => client.messages.send({ transactionId, content }, { expand: true, ...withSender }),
  transform: ({ data, included }: One<'message'>) => {
    const items = messageItems(processJsonApiEntity(data), normalizedIncluded(included))
    const { user, text } = items[0] ?? {}
    return {
      conversations: { [transactionId]: items },
      messageSender: user?._id ?? '',
      messageContent: text ?? '',
    }
  },
  update: {
    conversations: (now, next) => ({
      ...now,
      [transactionId]: joinMessages(now[transactionId], next[transactionId] ?? []),
    }),
  },
})
