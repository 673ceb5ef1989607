import type { Message } from '../records/records.ts'

/** Whether a message is what was sent so. Compared as a whole, since the chat shows its photos apart from its words. */
export const isSentAs = (content: string, message?: Message) => message?.content?.trim() === content.trim()
