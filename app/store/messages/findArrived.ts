import { isSentAs } from '../../domain/messages/isSentAs.ts'
import type { RootState } from '../root.ts'
import type { Outgoing } from './unsent.ts'

/** As it travels: the words, then where the photos are. */
export const contentOf = ({ text, photos }: Outgoing) => [text, ...photos.map(({ address }) => address)].join('\n\n')

/** What has arrived, whether or not an answer told so, and as which message: each one there counts for one from here. */
export function findArrived(txId: string, { unsentMessages, entities }: RootState) {
  const { writerId, outbox = [], counted } = unsentMessages[txId] ?? {}
  const conversation = entities.conversations[txId] ?? []
  const taken = new Set(counted)
  const isWaiting = ({ hasFailed }: Outgoing) => !hasFailed
  // Of two with the same words, the one that failed is in doubt.
  return [...outbox.filter(isWaiting), ...outbox.filter(message => !isWaiting(message))].flatMap(message => {
    if (message.sentAfter === undefined) return []
    const before = conversation.findIndex(({ _id }) => _id === message.sentAfter)
    const found = conversation
      .slice(0, before < 0 ? undefined : before)
      .find(one => one.user._id === writerId && !taken.has(one._id) && isSentAs(contentOf(message), one))
    if (!found) return []
    taken.add(found._id)
    return [{ message, arrivedAs: found._id }]
  })
}
