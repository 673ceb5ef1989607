import type { IncomingHttpHeaders } from 'node:http'
import type { Decline, User } from '../records.ts'
import type { Services } from '../services.ts'
import type { Answer } from './answer.ts'

/** One request, read and decoded. */
export interface Call {
  readonly services: Services
  readonly method: string
  readonly path: string
  /** What stands in the path in place of `:name`. */
  readonly parts: Readonly<Record<string, string>>
  readonly query: Readonly<Record<string, string>>
  readonly headers: IncomingHttpHeaders
  readonly body: unknown
  readonly raw: Buffer
  /** This server as the caller sees it, for the addresses in answers. */
  readonly origin: string
  /** Who asks: nobody for a visitor, an absent session for a caller without a valid token. */
  readonly session?: { readonly user?: User }
  /** A test has ordered the bank to say no. */
  readonly decline?: Decline
}

export interface Route {
  readonly method: string
  /** `:name` stands for one segment. */
  readonly path: string
  readonly answer: (call: Call) => Answer | Promise<Answer>
}

export const route = (method: string, path: string, answer: Route['answer']): Route => ({ method, path, answer })

export const createRouter = (routes: readonly Route[]) => {
  const fixed = new Map<string, Route>()
  const open: { found: Route; pattern: RegExp }[] = []
  for (const found of routes) {
    if (!found.path.includes(':')) fixed.set(`${found.method} ${found.path}`, found)
    else {
      const pattern = found.path.replaceAll('.', '\\.').replace(/:(\w+)/g, '(?<$1>[^/]+)')
      open.push({ found, pattern: new RegExp(`^${pattern}$`) })
    }
  }

  return (method: string, path: string): { answer: Route['answer']; parts: Call['parts'] } | undefined => {
    const found = fixed.get(`${method} ${path}`)
    if (found) return { answer: found.answer, parts: {} }
    for (const { found, pattern } of open) {
      const groups = found.method === method ? pattern.exec(path)?.groups : undefined
      if (groups) return { answer: found.answer, parts: groups }
    }
    return undefined
  }
}
