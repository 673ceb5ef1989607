import { heard } from '../live/heard.ts'
import type { Services } from '../services.ts'
import type { Broadcast, Member } from './channels.ts'
import { getsThrough } from './ordered.ts'

/** Topics that are only passed on: the services neither listen there nor log them. */
const isFree = (topic: string) => /^(video:|rtm:|practice-)/.test(topic)

const isObject = (value: unknown) => typeof value === 'object' && value !== null

/** What a device says to all on a channel. Tells whether it may hear that this went out. */
export const say = async (services: Services, broadcast: Broadcast, speaker?: Member) => {
  const { channels, clock, faults, requests, store } = services
  const { topic, ...body } = broadcast
  const userId = speaker && channels.entryOf(topic, speaker)?.userId
  const user = store.get('users', String(userId))?.metadata.username as string | undefined
  const entry = isFree(topic)
    ? undefined
    : requests.add({ at: clock.iso(), method: 'WS', path: topic, query: {}, body, user })

  const order = faults.take('WS', topic, body)
  const isAnswerLost = order?.drop === 'after'
  if (order && !isAnswerLost && !(await getsThrough(services, order))) return false
  if (entry) {
    clock.catchUp()
    // Strangers can send anything.
    if (isObject(broadcast.payload)) heard(services, broadcast)
    entry.status = 200
  }
  channels.send(broadcast, speaker)
  return !isAnswerLost
}
