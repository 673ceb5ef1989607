import { uploadChatPhoto } from '../api/chatPhoto.ts'
import { queryFetchConversation, querySendMessage } from '../api/conversation.ts'
import { sendNewMessageEvent } from '../api/events.ts'
import { renewSession } from '../api/renewSession.ts'
import { isDenied, isRefusal, storableError } from '../domain/errors.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import { selectCurrentUserId } from '../store/currentUserSelectors.ts'
import type { Task } from '../store/runner.ts'
import { hasArrived, messageChanged, messageSent, type Outgoing } from '../store/unsent.ts'
import type { Services } from './watcher.ts'

const outboxOf = (task: Task, txId: string) => task.state().unsentMessages[txId]?.outbox ?? []

const end = (task: Task, txId: string, { id, text }: Outgoing) => {
  task.put(messageSent(txId, id))
  task.spawn(() => sendNewMessageEvent(txId, selectCurrentUserId(task.state()), text))
}

/** The conversation tells what became of messages for which no answer came. */
async function settle(task: Task, { client }: Services, txId: string) {
  const answer = await task.run(queryFetchConversation(client, txId))
  if (!answer.ok) return answer
  for (const message of outboxOf(task, txId)) {
    if (hasArrived(message, task.state(), txId)) end(task, txId, message)
    else if (message.sentAfter !== undefined) task.put(messageChanged(txId, message.id, { sentAfter: undefined }))
  }
  return answer
}

/** Photos that are there stay there: another try sends only the others. */
async function upload(task: Task, { client, tokenStore }: Services, txId: string, { id, photos }: Outgoing) {
  await task.run(renewSession(client))
  const session = await task.wait(tokenStore.getToken())
  const uploads = photos.map(photo => photo.address ?? uploadChatPhoto(txId, photo, session))
  const ended = await task.wait(Promise.allSettled(uploads))
  const withAddresses = photos.map((photo, place) => {
    const end = ended[place]!
    return end.status === 'fulfilled' ? { ...photo, address: end.value } : photo
  })
  task.put(messageChanged(txId, id, { photos: withAddresses }))
  return ended.find(end => end.status === 'rejected')?.reason as unknown
}

/** Sends one message, once, however often it takes a try. */
export async function sendMessage(task: Task, services: Services, txId: string, id: string) {
  const find = () => outboxOf(task, txId).find(message => message.id === id)
  const fail = ({ status }: { readonly status?: number }, changes: Partial<Outgoing> = {}) => {
    task.put(messageChanged(txId, id, { ...changes, hasFailed: true }))
    if (isDenied(status)) task.put(getCurrentUser())
  }
  const isRead = () => task.state().entities.conversations[txId] !== undefined
  if (!isRead() || outboxOf(task, txId).some(({ sentAfter }) => sentAfter !== undefined)) {
    const read = await settle(task, services, txId)
    if (!read.ok) return fail(read)
  }
  if (find()?.photos.some(({ address }) => !address)) {
    const failure = await upload(task, services, txId, find()!)
    if (failure) return fail(storableError(failure))
  }

  const message = find()
  if (!message) return
  const content = [message.text, ...message.photos.map(({ address }) => address)].join('\n\n')
  const [newest] = task.state().entities.conversations[txId] ?? []
  task.put(messageChanged(txId, id, { sentAfter: newest?._id ?? '' }))
  const answer = await task.run(querySendMessage(services.client, txId, content))
  if (answer.ok) return end(task, txId, message)
  if (isRefusal(answer.status)) return fail(answer, { sentAfter: undefined })
  await settle(task, services, txId)
  if (find()) fail(answer)
}
