import { correctClock } from '../device/clock'
import { sessionHeader } from '../device/storage/sessionHeader'
import type { ApiError } from '../domain/errors.ts'
import { plainData } from '../domain/plainData.ts'
import { REQUEST_TIMEOUT, within } from '../domain/within.ts'
import { settings } from '../settings.ts'
import { library } from './marketplace.ts'
import { readTransit } from './readTransit.ts'
import { sessionKey, type Token } from './tokenStore.ts'

/** What our own backend answers: its status again, and the payload. */
export interface Envelope<Data = unknown> {
  readonly status: number
  readonly data: Data
}

/** A refusal of our own backend. */
export class BackendError extends Error {
  override name = 'BackendError'
  readonly status: number
  readonly apiResponse: Response
  /** As the marketplace words its refusals: ours name their code, such as "offer-expired", in the message. */
  readonly data: { readonly errors: readonly ApiError[] }
  constructor(message: string, apiResponse: Response) {
    super(message)
    this.data = { errors: [{ status: apiResponse.status, code: message }] }
    this.status = apiResponse.status
    this.apiResponse = apiResponse
  }
}

const headersFor = (token?: Token | null) => ({
  'Content-Type': 'application/transit+json',
  ...(token && {
    [sessionHeader]: `${sessionKey(settings.marketplaceClientId)}=${encodeURIComponent(JSON.stringify(token))}`,
  }),
})

/** A POST is named by the first of these that it has, a GET does not look at the name. */
const reasons = { GET: ['statusText', 'message'], POST: ['name', 'statusText', 'message'] } as const

async function refusal(method: 'GET' | 'POST', response: Response) {
  const body = ((await response.json().catch(() => null)) ?? {}) as Record<string, unknown>
  const reason = reasons[method].map(field => body[field]).find(text => typeof text === 'string' && text)
  return new BackendError(String(reason ?? (body.error ? JSON.stringify(body.error) : response.status)), response)
}

async function read(response: Response): Promise<unknown> {
  const kind = response.headers.get('Content-Type')?.split(';')[0]
  if (kind === 'application/transit+json') return readTransit(await response.text())
  return kind === 'application/json' ? response.json() : response.text()
}

async function request<Data>(method: 'GET' | 'POST', path: string, token?: Token | null, body?: object) {
  const sentAt = Date.now()
  const response = await fetch(settings.webBaseUrl + path, {
    method,
    headers: headersFor(token),
    credentials: 'omit',
    ...(body && { body: (await library()).transit.write(body, { verbose: true }) }),
  })
  correctClock(response.headers.get('Date'), sentAt)
  if (response.status >= 400) throw await refusal(method, response)
  const answer = await read(response)
  // An answer that does not repeat its status has the one it came with.
  const envelope = typeof answer === 'object' ? { status: response.status, ...answer } : answer
  return plainData(envelope) as Envelope<Data>
}

export const apiGet = <Data = unknown>(path: string, query = '', token?: Token | null) =>
  within(REQUEST_TIMEOUT, request<Data>('GET', `${path}?${query}`, token))

export const apiPost = <Data = unknown>(path: string, body: object, token?: Token | null) =>
  within(REQUEST_TIMEOUT, request<Data>('POST', path, token, body))
