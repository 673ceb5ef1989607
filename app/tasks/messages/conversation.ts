import { messagesPerPage, queryFetchConversation } from '../../api/messages/conversation.ts'
import { perTab } from '../../device/storage/perTab'
import { storage } from '../../device/storage/storage'
import { storableError } from '../../domain/errors.ts'
import { countMessages } from '../../domain/messages/joinMessages.ts'
import { isPlainObject } from '../../domain/records/merge.ts'
import * as chat from '../../store/messages/conversation.ts'
import { myMessagesLoaded } from '../../store/messages/inbox.ts'
import * as unsent from '../../store/messages/unsent.ts'
import { fetchBooking } from '../../store/orders/orders.ts'
import type { Task } from '../../store/runner.ts'
import { authSucceeded } from '../../store/session.ts'
import { failureOf } from '../failureOf.ts'
import { storageKeys } from '../storageKeys.ts'
import type { AppWatcher } from '../watcher.ts'
import { sendMessage } from './sendMessage.ts'
import { settleMessages } from './settleMessages.ts'

const about = ({ txId }: { readonly txId: string }) => txId
const known = (task: Task, txId: string) => countMessages(task.state().entities.conversations[txId])

export const conversationWatcher: AppWatcher = ({ every, once, inTurn, latest, throttled }, services) => {
  const { client } = services

  once(
    chat.fetchConversation,
    async (task, { txId }) => {
      const answer = await task.run(queryFetchConversation(client, txId))
      if (!answer.ok) return task.put(chat.conversationFailed(txId, failureOf(task, answer)))
      settleMessages(task, txId)
      const { totalItems, bookings } = answer.transformed
      task.put(chat.conversationLoaded(txId, known(task, txId) < totalItems))
      // Two people may only have named prices so far: their order brings these.
      if (!bookings[txId]) task.put(fetchBooking(txId))
    },
    (error, { txId }) => chat.conversationFailed(txId, storableError(error)),
    about,
  )
  once(
    chat.fetchOlderMessages,
    async (task, { txId }) => {
      const page = Math.floor(known(task, txId) / messagesPerPage) + 1
      const answer = await task.run(queryFetchConversation(client, txId, page))
      if (!answer.ok) return task.put(chat.olderMessagesFailed(txId, storableError(answer)))
      task.put(chat.olderMessagesLoaded(txId, known(task, txId) < answer.transformed.totalItems))
    },
    (error, { txId }) => chat.olderMessagesFailed(txId, storableError(error)),
    about,
  )

  // A second message neither cancels the first nor overtakes it.
  inTurn(
    unsent.sendNewMessage,
    (task, { txId, message }) => sendMessage(task, services, txId, message.id),
    (_, { txId, message }) => unsent.messageChanged(txId, message.id, { hasFailed: true }),
    about,
  )

  // The inbox says what was not sent: some of it may have arrived since.
  every(myMessagesLoaded, task => {
    const state = task.state()
    for (const txId of Object.keys(state.unsentMessages)) {
      if (unsent.selectUnsent(txId)(state).outbox.some(unsent.isInDoubt)) task.put(chat.fetchConversation(txId))
    }
  })

  // Phones end an app that somebody leaves for a while.
  const { key, takeOver } = perTab(storageKeys.unsentMessages)
  const keep = (task: Task) => storage.set(key, JSON.stringify(task.state().unsentMessages))
  throttled(500)(
    [unsent.draftTyped, unsent.sendNewMessage, unsent.messageChanged, unsent.messageSent, unsent.messageDropped],
    task => task.spawn(() => keep(task)),
  )
  latest(authSucceeded, task =>
    task.wait(
      takeOver(left => {
        if (!isPlainObject(left)) return
        task.put(unsent.unsentRestored(left as never))
        // The conversation may have been read before.
        Object.keys(left).forEach(txId => settleMessages(task, txId))
        return keep(task)
      }),
    ),
  )
}
