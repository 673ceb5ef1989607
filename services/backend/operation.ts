import { transitJson } from '../http/answer.ts'
import { type Call, type Route, route } from '../http/router.ts'
import { Refusal } from '../http/refusal.ts'
import type { User } from '../records.ts'

/** Who acts comes from the session alone. */
export const caller = ({ session }: Call): User => {
  if (!session?.user) throw new Refusal(401, 'unauthorized')
  return session.user
}

const operation =
  (method: string) =>
  (path: string, work: (call: Call) => unknown): Route =>
    route(method, `/api/${path}`, async call => transitJson({ status: 200, data: await work(call) }))

export const get = operation('GET')
export const post = operation('POST')
