import { json } from '../http/answer.ts'
import { Refusal } from '../http/refusal.ts'
import { type Call, type Route, route } from '../http/router.ts'

export type Form = Readonly<Record<string, string | undefined>>

/** A field that cannot be right. */
export const wrongField = (param: string, message: string) =>
  new Refusal(400, `${param}_invalid`, message, { type: 'invalid_request_error', param })

/** A card that cannot be used. */
export const cardRefused = (code: string, message: string, declineCode?: string) =>
  new Refusal(402, code, message, { type: 'card_error', decline_code: declineCode })

/** What apps ask of the payment provider itself: forms, with the key that anybody may know. */
const operation =
  (method: 'GET' | 'POST') =>
  (path: string, work: (form: Form, call: Call) => object): Route =>
    route(method, `/services/payments/v1/${path}`, call => {
      if (!/^Bearer \S/.test(call.headers.authorization ?? ''))
        throw new Refusal(401, 'api_key_missing', 'Send the publishable key.', { type: 'invalid_request_error' })
      return json(work(method === 'GET' ? call.query : ((call.body ?? {}) as Form), call))
    })

export const get = operation('GET')
export const post = operation('POST')
