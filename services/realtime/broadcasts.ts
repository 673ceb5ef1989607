import type { Data } from '../../app/domain/records/records.ts'
import { text } from '../http/answer.ts'
import { Refusal, invalid } from '../http/refusal.ts'
import { type Call, route } from '../http/router.ts'
import type { Broadcast } from './channels.ts'
import { say } from './say.ts'

const path = '/services/realtime/realtime/v1/api/broadcast'

const sayAll = async ({ services }: Call, broadcasts: readonly Broadcast[]) => {
  const wentOut = await Promise.all(broadcasts.map(broadcast => say(services, broadcast)))
  if (wentOut.includes(false)) throw new Refusal(504, 'ordered', 'A broadcast was swallowed.')
  return text('', 202)
}

/** How a client speaks on a channel that it has not joined, or not yet. */
export const broadcastRoutes = [
  route('POST', path, call => {
    const { messages } = (call.body ?? {}) as { messages?: Broadcast[] }
    if (!Array.isArray(messages)) throw invalid('messages: a list.')
    return sayAll(
      call,
      messages.map(({ topic, event, payload }) => ({ topic, event, payload })),
    )
  }),
  route('POST', `${path}/:topic/events/:event`, call => {
    const [topic, event] = [call.parts.topic!, call.parts.event!].map(decodeURIComponent)
    return sayAll(call, [{ topic: topic!, event: event!, payload: call.body as Data }])
  }),
]
