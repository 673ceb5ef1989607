import { randomUUID } from 'node:crypto'
import { toPlainJson } from '../codec.ts'
import type { Refusal } from './refusal.ts'
import { type Answer, json, text, transitJson } from './answer.ts'

/** How a service writes its answers and its refusals. */
export interface Dialect {
  readonly write: (value: unknown, status?: number) => Answer
  readonly refuse: (refusal: Pick<Refusal, 'status' | 'code' | 'message'> & { readonly details?: object }) => Answer
}

const marketplace = (write: Dialect['write']): Dialect => ({
  write,
  refuse: ({ status, code, message }) =>
    write({ errors: [{ id: randomUUID(), status, code, title: message, meta: {} }] }, status),
})
const typed = marketplace(transitJson)
const untyped = marketplace((value, status) => json(toPlainJson(value), status))

/**
 * Clients of the own backend read one of the three texts, which one depends on the call. They tell conflicts apart by
 * it, so that it is the code.
 */
const backend: Dialect = {
  write: (value, status = 200) => (status < 400 ? transitJson(value, status) : json(value, status)),
  refuse: ({ status, code, message }) => {
    const text = status === 409 ? code : message
    return json({ status, name: text, statusText: text, message: text }, status)
  },
}

const session: Dialect = { write: json, refuse: ({ status, message }) => text(message, status) }

const plain: Dialect = {
  write: json,
  refuse: ({ status, code, message, details }) => json({ error: { code, message, ...details } }, status),
}

export const dialectOf = (path: string, accept = ''): Dialect => {
  if (path.startsWith('/services/marketplace/v1/api/'))
    return accept.includes('application/transit+json') ? typed : untyped
  if (path.startsWith('/services/marketplace/v1/auth/')) return session
  if (path.startsWith('/api/')) return backend
  return plain
}
