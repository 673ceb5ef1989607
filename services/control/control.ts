import type { Data } from '../../app/domain/records/records.ts'
import { json } from '../http/answer.ts'
import { invalid, notFound } from '../http/refusal.ts'
import { type Call, route } from '../http/router.ts'
import { idOf } from '../ids.ts'
import { takeStepInSight } from '../live/returns.ts'
import type { Broadcast } from '../realtime/channels.ts'
import { type PutOrder, isKind, namedIds, put } from '../seed/put.ts'
import { type SeedName, seed } from '../seed/seed.ts'
import type { FaultOrder } from './faults.ts'

interface RealtimeOrder extends Partial<Broadcast> {
  readonly error?: boolean
  readonly cut?: number
  readonly user?: string
}

const control = (method: string, path: string, work: (call: Call) => unknown) =>
  route(method, `/services/control/${path}`, async call => json((await work(call)) ?? {}))

/** What only tests may do. The server lets nobody else through. */
export const controlRoutes = [
  control('POST', 'reset', ({ services, body }) => {
    const { seed: name = 'full' } = (body ?? {}) as { seed?: SeedName }
    if (name !== 'full' && name !== 'people') throw invalid('seed: full or people.')
    services.clock.reset()
    services.faults.clear()
    services.requests.clear()
    services.sockets.cut()
    services.channels.clear()
    seed(services, name)
  }),

  control('GET', 'names', ({ services }) => namedIds(services)),

  control('POST', 'put', ({ services, body }) => {
    const one = (order: PutOrder) => ({ id: put(services, order) })
    return services.store.together(() => (Array.isArray(body) ? body.map(one) : one((body ?? {}) as PutOrder)))
  }),

  control('GET', 'data/:kind', ({ services, parts }) => {
    if (!isKind(parts.kind!)) throw notFound()
    return services.store.all(parts.kind).map(record => ({ ...record, password: undefined, secret: undefined }))
  }),

  control('POST', 'transition', ({ services, body }) => {
    const { store, clock } = services
    const { transactionId = '', transition = '' } = (body ?? {}) as { transactionId?: string; transition?: string }
    const order = store.get('orders', idOf('orders', transactionId))
    if (!order) throw notFound()
    const { id } = takeStepInSight(services, order, { transition, by: 'operator', createdAt: clock.iso() })
    return { id }
  }),

  control('POST', 'fail', ({ services, body }) => services.faults.order((body ?? {}) as FaultOrder)),
  control('DELETE', 'fail', ({ services }) => services.faults.clear()),
  control('POST', 'release', ({ services }) => services.faults.release()),

  control('GET', 'clock', ({ services: { clock } }) => ({ now: clock.iso() })),
  control('POST', 'clock', ({ services: { clock }, body }) => {
    const { now, advance } = (body ?? {}) as Data
    const time = typeof advance === 'number' ? clock.now() + advance : new Date(now as string | number).getTime()
    if (Number.isNaN(time)) throw invalid('now: a time, or advance: milliseconds.')
    clock.moveTo(time)
    return { now: clock.iso() }
  }),

  control('POST', 'realtime', ({ services: { channels, sockets }, body }) => {
    const { topic, event, payload = {}, error, cut, user } = (body ?? {}) as RealtimeOrder
    if (user !== undefined) return channels.cutOff(idOf('users', user))
    if (cut !== undefined) return sockets.cut(cut)
    if (topic === undefined) throw invalid('topic, or cut: milliseconds.')
    if (error) return channels.fail(topic)
    if (event === undefined) throw invalid('event: a name.')
    return channels.send({ topic, event, payload })
  }),

  control('GET', 'requests', ({ services, query }) => services.requests.read(Number(query.after) || 0, query.path)),
]
