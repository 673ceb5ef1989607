import { randomUUID } from 'node:crypto'
import { json } from '../http/answer.ts'
import { route } from '../http/router.ts'

/** Reports of what people do. They are kept, so that tests can read them. */
export const eventRoutes = [
  route('POST', '/services/events/api/events', ({ services: { store, clock }, body }) => {
    store.save('events', { ...(body as object | undefined), id: randomUUID(), at: clock.iso() })
    return json({})
  }),
]
