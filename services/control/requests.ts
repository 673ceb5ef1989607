import { toPlainJson } from '../codec.ts'
import { pathPattern } from './faults.ts'

export interface LoggedRequest {
  readonly n: number
  readonly at: string
  readonly method: string
  readonly path: string
  readonly query: unknown
  readonly body: unknown
  status?: number
  readonly user?: string
}

const kept = 5000

const secret =
  /passw|token|secret|cookie|authorization|signature|cvc|iban|(account|routing)_?number|(^|\[|card_?)number\]?$/i

/** Values under secret names never reach the log; their names do, so that tests see that they were sent. Nor do files. */
const withoutSecrets = (value: unknown): unknown => {
  if (typeof value === 'string' && value.startsWith('data:')) return '(file)'
  if (typeof value !== 'object' || value === null || value instanceof Date) return value
  if (Array.isArray(value)) return value.map(withoutSecrets)
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => [key, secret.test(key) ? '(hidden)' : withoutSecrets(inner)]),
  )
}

export const createRequestLog = () => {
  let entries: LoggedRequest[] = []
  let last = 0

  return {
    add(entry: Omit<LoggedRequest, 'n'>): LoggedRequest {
      const body = withoutSecrets(toPlainJson(entry.body))
      const logged = { ...entry, n: ++last, query: withoutSecrets(entry.query), body }
      entries.push(logged)
      if (entries.length > kept * 2) entries = entries.slice(-kept)
      return logged
    },
    read(after = 0, path?: string) {
      const pattern = path ? pathPattern(path) : undefined
      return entries.filter(entry => entry.n > after && (!pattern || pattern.test(entry.path)))
    },
    clear() {
      entries = []
      last = 0
    },
  }
}

export type RequestLog = ReturnType<typeof createRequestLog>
