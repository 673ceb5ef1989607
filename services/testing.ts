import { createRequire } from 'node:module'
import { transit } from './codec.ts'

export interface Token {
  access_token: string
  refresh_token?: string
  scope: string
  token_type: string
}

interface Id {
  uuid: string
}

export interface TestResource {
  id: Id
  type: string
  // oxlint-disable-next-line typescript/no-explicit-any -- what a test reads, it knows
  attributes: any
  relationships: Record<string, { data: { id: Id } & { id: Id }[] }>
}

export interface TestDocument {
  data: TestResource & TestResource[]
  included: TestResource[]
  meta: { page: number; perPage: number; totalItems: number; totalPages: number }
}

type Ask = (params?: object, query?: object) => Promise<{ status: number; data: TestDocument }>

type OwnListingCall =
  | 'show'
  | 'query'
  | 'create'
  | 'createDraft'
  | 'update'
  | 'publishDraft'
  | 'discardDraft'
  | 'close'
  | 'open'

export interface TestClient {
  login: (who: { username: string; password: string }) => Promise<unknown>
  logout: () => Promise<unknown>
  authInfo: () => Promise<{ grantType?: string }>
  marketplace: { show: Ask }
  currentUser: Record<'show' | 'create' | 'createWithIdp' | 'updateProfile' | 'changeEmail' | 'changePassword', Ask>
  passwordReset: { request: Ask }
  users: { show: Ask }
  listings: { show: Ask; query: Ask }
  ownListings: Record<OwnListingCall, Ask>
  stock: { compareAndSet: Ask }
  reviews: { query: Ask }
  stripeAccount: Record<'fetch' | 'create' | 'update', Ask>
  stripeAccountLinks: { create: Ask }
  stripeCustomer: Record<'create' | 'addPaymentMethod' | 'deletePaymentMethod', Ask>
  messages: { query: Ask; send: Ask }
  transactions: { initiate: Ask; transition: Ask; show: Ask; query: Ask }
}

const clientId = '5c1f0a52-7d0e-4b7c-9f3a-2e8d6b94c011'

/** The marketplace client that the app uses, with its session in the open. */
export const createClient = (url: string) => {
  const session: { token?: Token } = {}
  const client: TestClient = createRequire(import.meta.url)('sharetribe-flex-sdk').createInstance({
    clientId,
    baseUrl: `${url}/services/marketplace`,
    tokenStore: {
      getToken: () => session.token,
      setToken: (token: Token) => void (session.token = token),
      removeToken: () => void delete session.token,
    },
  })
  const signIn = (username: string) =>
    client.login({ username: `${username}@fernquill.test`, password: 'leaf-and-root' })
  /** The session as the app keeps it: key and value. */
  const kept = () => [`st-${clientId}-token`, JSON.stringify(session.token)] as const
  /** The header that carries the session to the own backend. */
  const cookie = () => `${kept()[0]}=${encodeURIComponent(kept()[1])}`
  return { client, session, signIn, kept, cookie }
}

/** Calls the own backend as the app does, with a session if one is given. */
export const createBackend =
  (url: string) =>
  async (path: string, body: object, cookie = ''): Promise<{ status: number; data: never; message?: string }> => {
    const headers = { 'Content-Type': 'application/transit+json', 'X-Session-Cookie': cookie }
    const response = await fetch(`${url}/api/${path}`, { method: 'POST', headers, body: transit.write(body) })
    return (response.ok ? transit.read(await response.text()) : await response.json()) as never
  }

/** Calls `/services/control/`. */
export const createControl =
  (url: string) =>
  async (method: string, path: string, body?: unknown): Promise<never> => {
    const headers = { 'Content-Type': 'application/json' }
    const response = await fetch(`${url}/services/control/${path}`, { method, headers, body: JSON.stringify(body) })
    if (!response.ok) throw new Error(`${path}: ${response.status} ${await response.text()}`)
    return (await response.json()) as never
  }
