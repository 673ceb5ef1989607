/*
 * Sends chat messages one at a time and puts into the store how each one ended. An answer that is
 * not ok and an error that is thrown both become a storable error for the same conversation. Only
 * a message that went through is followed by its event.
 */
import { sendNewMessageEvent } from '../api/events.ts'
import { querySendMessage } from '../api/conversation.ts'
import { isDenied, storableError } from '../domain/errors.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import { conversationFailed, conversationLoaded, sendNewMessage } from '../store/conversation.ts'
import type { AppWatcher } from './watcher.ts'

export const conversationWatcher: AppWatcher = ({ inTurn }, { client }) => {
  // A second message neither cancels the first nor overtakes it.
  inTurn(
    sendNewMessage,
    async (task, { txId, content }) => {
      const answer = await task.run(querySendMessage(client, txId, content))
      if (!answer.ok) {
        task.put(conversationFailed(txId, storableError(answer)))
        // A denial may come from a change in the person's own standing, so the user is asked for
        // anew.
        if (isDenied(answer.status)) task.put(getCurrentUser())
        return
      }
      const { messageSender, messageContent } = answer.transformed
      task.put(conversationLoaded(txId))
      // Spawned, so that the next message need not wait for the event.
      task.spawn(() => sendNewMessageEvent(txId, messageSender, messageContent))
    },
    (error, { txId }) => conversationFailed(txId, storableError(error)),
  )
}
