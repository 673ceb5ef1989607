import { messagesPerPage, queryFetchConversation } from '../../api/messages/conversation.ts'
import { storableError } from '../../domain/errors.ts'
import { countMessages } from '../../domain/messages/joinMessages.ts'
import * as chat from '../../store/messages/conversation.ts'
import { myMessagesLoaded } from '../../store/messages/inbox.ts'
import * as unsent from '../../store/messages/unsent.ts'
import { fetchBooking } from '../../store/orders/orders.ts'
import type { Task } from '../../store/runner.ts'
import { failureOf } from '../failureOf.ts'
import { keepOnDevice } from '../keepOnDevice.ts'
import { storageKeys } from '../storageKeys.ts'
import type { AppWatcher } from '../watcher.ts'
import { sendMessage } from './sendMessage.ts'
import { settleMessages } from './settleMessages.ts'

const about = ({ txId }: { readonly txId: string }) => txId
const known = (task: Task, txId: string) => countMessages(task.state().entities.conversations[txId])

export const conversationWatcher: AppWatcher = (routes, services) => {
  const { every, once, inTurn } = routes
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
      if (!answer.ok) return task.put(chat.olderMessagesFailed(txId, failureOf(task, answer)))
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

  keepOnDevice(routes, {
    key: storageKeys.unsentMessages,
    slice: 'unsentMessages',
    on: [
      unsent.draftTyped,
      unsent.sendNewMessage,
      unsent.messageChanged,
      unsent.messageSent,
      unsent.messageDropped,
      unsent.unsentRestored,
    ],
    restore: (task, left) => {
      task.put(unsent.unsentRestored(left))
      // The conversation may have been read before.
      Object.keys(left).forEach(txId => settleMessages(task, txId))
    },
  })
}
