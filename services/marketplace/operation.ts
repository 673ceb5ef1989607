import type { Data } from '../../app/domain/records/records.ts'
import { dialectOf } from '../http/dialect.ts'
import { Refusal, forbidden } from '../http/refusal.ts'
import { type Call, type Route, route } from '../http/router.ts'
import type { User } from '../records.ts'
import { type Resource, reference, toDocument } from './document.ts'
import { type Params, readParams } from './params.ts'

const api = '/services/marketplace/v1/api'

export type Ask = Call & { readonly params: Params }

/** The signed-in user; a visitor is refused. */
export const me = ({ session }: Call): User => {
  if (!session?.user) throw forbidden()
  return session.user
}

const operation = (method: string, path: string, work: (ask: Ask) => unknown): Route =>
  route(method, `${api}/${path}`, async call => {
    if (!call.session) throw new Refusal(401, 'unauthorized', 'No valid token.')
    return dialectOf(call.path, call.headers.accept).write(await work({ ...call, params: readParams(call.query) }))
  })

/** A read of one resource. */
export const show = (path: string, find: (ask: Ask) => Resource) =>
  operation('GET', path, ask => toDocument(find(ask), ask.params))

/** A read of a page of resources. */
export const query = (path: string, find: (ask: Ask) => { resources: readonly Resource[]; meta: Data }) =>
  operation('GET', path, ask => {
    const { resources, meta } = find(ask)
    return toDocument(resources, ask.params, meta)
  })

/** What a change answers: short, unless asked for more. */
export const toAnswer = (resource: Resource, params: Params) =>
  params.expand === 'true' ? toDocument(resource, params) : { data: reference(resource) }

/** A change. Its fields come in the body; an absent one may arrive as null. */
export const command = (path: string, change: (fields: Data, ask: Ask) => Resource | Promise<Resource>) =>
  operation('POST', path, async ask => {
    const fields = Object.entries((ask.body ?? {}) as Data).filter(([, value]) => value !== null)
    const resource = await change(Object.fromEntries(fields), ask)
    return toAnswer(resource, ask.params)
  })
