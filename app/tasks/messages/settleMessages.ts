import { sendNewMessageEvent } from '../../api/events.ts'
import { findArrived } from '../../store/messages/findArrived.ts'
import { messageSent, type Outgoing } from '../../store/messages/unsent.ts'
import type { Task } from '../../store/runner.ts'

export const endMessage = (task: Task, txId: string, { id, text }: Outgoing, arrivedAs: string) => {
  const { writerId = '' } = task.state().unsentMessages[txId] ?? {}
  task.put(messageSent(txId, id, arrivedAs))
  task.spawn(() => sendNewMessageEvent(txId, writerId, text))
}

/** The conversation, once read, tells what became of messages for which no answer came. */
export const settleMessages = (task: Task, txId: string) =>
  findArrived(txId, task.state()).forEach(({ message, arrivedAs }) => endMessage(task, txId, message, arrivedAs))
