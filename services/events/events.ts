import { randomUUID } from 'node:crypto'
import { json } from '../http/answer.ts'
import { route } from '../http/router.ts'
import { noteOpened } from '../orders/notices.ts'

/** Reports of what people do. They are kept, so that tests can read them. */
export const eventRoutes = [
  route('POST', '/services/events/api/events', ({ services: { store, clock }, body }) => {
    const event = { ...(body as Readonly<Record<string, string>> | undefined) }
    store.save('events', { ...event, id: randomUUID(), at: clock.iso() })
    noteOpened(store, event)
    return json({})
  }),
]
