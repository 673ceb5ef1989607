import { uploadChatPhoto } from '../../api/messages/chatPhoto.ts'
import { queryFetchConversation, querySendMessage } from '../../api/messages/conversation.ts'
import { patiently } from '../../api/patiently.ts'
import { renewSession } from '../../api/renewSession.ts'
import { isThere } from '../../device/media/filePart'
import { isDenied, isRefusal, storableError } from '../../domain/errors.ts'
import { contentOf } from '../../store/messages/findArrived.ts'
import { messageChanged, type Outgoing } from '../../store/messages/unsent.ts'
import type { Task } from '../../store/runner.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import type { Services } from '../watcher.ts'
import { endMessage, settleMessages } from './settleMessages.ts'

const outboxOf = (task: Task, txId: string) => task.state().unsentMessages[txId]?.outbox ?? []

/** Photos that are there stay there: another try sends only the others, without those that are gone from this device. */
async function upload(task: Task, { client, tokenStore }: Services, txId: string, { id, photos }: Outgoing) {
  await task.run(renewSession(client))
  const session = await task.wait(tokenStore.getToken())
  const uploads = photos.map(photo => photo.address ?? uploadChatPhoto(txId, photo, session))
  const ended = await task.wait(Promise.allSettled(uploads))
  const withAddresses = photos.map((photo, place) => {
    const end = ended[place]!
    return end.status === 'fulfilled' ? { ...photo, address: end.value } : photo
  })
  const kept = await task.wait(Promise.all(withAddresses.map(async ({ address, uri }) => !!address || isThere(uri))))
  const changes = { photos: withAddresses.filter((_, place) => kept[place]) }
  task.put(messageChanged(txId, id, kept.every(Boolean) ? changes : { ...changes, lacksPhotos: true }))
  return ended.find(end => end.status === 'rejected')?.reason as unknown
}

/** Sends one message, once, however often it takes a try. */
export async function sendMessage(task: Task, services: Services, txId: string, id: string) {
  const find = () => outboxOf(task, txId).find(message => message.id === id)
  const fail = ({ status }: { readonly status?: number }, changes: Partial<Outgoing> = {}) => {
    task.put(messageChanged(txId, id, { ...changes, hasFailed: true }))
    if (isDenied(status)) task.put(getCurrentUser())
  }
  const look = async () => {
    const answer = await task.run(queryFetchConversation(services.client, txId))
    if (answer.ok) settleMessages(task, txId)
    return answer
  }
  const isRead = () => task.state().entities.conversations[txId] !== undefined
  if (!isRead() || outboxOf(task, txId).some(({ sentAfter }) => sentAfter !== undefined)) {
    const read = await look()
    if (!read.ok) return fail(read)
  }
  if (find()?.photos.some(({ address }) => !address)) {
    const failure = await upload(task, services, txId, find()!)
    if (failure) return fail(storableError(failure))
  }

  const message = find()
  if (!message) return
  const [newest] = task.state().entities.conversations[txId] ?? []
  task.put(messageChanged(txId, id, { sentAfter: message.sentAfter ?? newest?._id ?? '' }))
  const query = querySendMessage(services.client, txId, contentOf(message))
  const answer = await task.run(patiently(id, query))
  if (isRefusal(answer.status)) return fail(answer, { sentAfter: undefined })
  if (!answer.ok) await look()
  // The conversation may have told it before the answer did.
  if (!find()) return
  if (!answer.ok) return fail(answer)
  endMessage(task, txId, message, answer.transformed.conversations[txId]?.[0]?._id ?? '')
}
