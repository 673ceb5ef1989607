import { sendNewMessageEvent } from '../api/events.ts'
import { querySendMessage } from '../api/messages.ts'
import { isDenied, storableError } from '../domain/errors.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import { conversationFailed, conversationLoaded, sendNewMessage } from '../store/messages.ts'
import type { AppWatcher } from './watcher.ts'

export const messagesWatcher: AppWatcher = ({ inTurn }, { client }) => {
  // A second message neither cancels the first nor overtakes it.
  inTurn(
    sendNewMessage,
    async (task, { payload: { txId, content, dontSpreadEvent, fnAction } }) => {
      const answer = await task.run(querySendMessage(client, txId, content))
      if (!answer.ok) {
        task.put(conversationFailed(storableError(answer)))
        if (isDenied(answer.status)) task.put(getCurrentUser())
        return
      }
      const { messageSender, messageContent } = answer.transformed
      task.put(conversationLoaded())
      if (!dontSpreadEvent) task.spawn(() => sendNewMessageEvent(txId, messageSender, messageContent))
      fnAction?.()
    },
    error => conversationFailed(storableError(error)),
  )
}
