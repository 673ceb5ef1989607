import type { Conversation, Message } from '../records/records.ts'

const at = ({ createdAt }: Message) => createdAt?.getTime() ?? 0

/** Takes in more of a conversation, however late it comes: what is known stays as it is, so that nobody draws it again. */
export function joinMessages(now: Conversation = [], more: Conversation): Conversation {
  const known = new Set(now.map(({ _id }) => _id))
  const news = more.filter(({ _id }) => !known.has(_id))
  return news.length > 0 ? [...now, ...news].sort((a, b) => at(b) - at(a)) : now
}

/**
 * After a long time the newest page may not reach back to what is known. Only the newer of both stays then, and what was
 * said before is read again, page by page.
 */
export function joinNewest(now: Conversation = [], newest: Conversation): Conversation {
  const isBefore = (a: Conversation, b: Conversation) => a[0] && b.length > 0 && at(a[0]) < at(b.at(-1)!)
  if (isBefore(now, newest)) return newest
  return isBefore(newest, now) ? now : joinMessages(now, newest)
}

/** Each photo of a message stands in the conversation by itself. */
export const countMessages = (conversation: Conversation = []) =>
  new Set(conversation.map(({ _id }) => _id.replace(/_image_\d+$/, ''))).size
