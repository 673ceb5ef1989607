import { createInstance } from 'sharetribe-flex-sdk'
import { REQUEST_TIMEOUT, UPLOAD_TIMEOUT, within } from '../domain/within.ts'
import { settings } from '../settings.ts'
import type { Token, TokenStore } from './tokenStore.ts'

export { transit, types } from 'sharetribe-flex-sdk'

export interface Response {
  readonly status: number
  // oxlint-disable-next-line typescript/no-explicit-any -- the document of an answer, read by a transform
  readonly data: any
}
/** A read takes its query; a command its parameters, then its query. */
type Call = (params?: object, query?: object) => Promise<Response>
type Group<Names extends string> = { readonly [name in Names]: Call }

/** What the app calls of the marketplace's client. */
export interface MarketplaceClient {
  login(credentials: { username: string; password: string }): Promise<unknown>
  logout(): Promise<unknown>
  /** Read from the stored session, without a request. */
  authInfo(): Promise<{ readonly grantType?: string; readonly isAnonymous?: boolean } | null | undefined>
  readonly marketplace: Group<'show'>
  readonly currentUser: Group<'show' | 'create' | 'createWithIdp' | 'updateProfile' | 'changeEmail' | 'changePassword'>
  readonly passwordReset: Group<'request'>
  readonly users: Group<'show'>
  readonly listings: Group<'show' | 'query'>
  readonly ownListings: Group<
    'show' | 'query' | 'create' | 'createDraft' | 'update' | 'publishDraft' | 'discardDraft' | 'close' | 'open'
  >
  readonly stock: Group<'compareAndSet'>
  readonly images: Group<'upload'>
  readonly reviews: Group<'query'>
  readonly transactions: Group<'initiate' | 'transition' | 'show' | 'query'>
  readonly messages: Group<'query' | 'send'>
  readonly stripeAccount: Group<'fetch' | 'create' | 'update'>
  readonly stripeAccountLinks: Group<'create'>
  readonly stripeCustomer: Group<'create' | 'addPaymentMethod' | 'deletePaymentMethod'>
}

/** The published client waits for ever; here every call ends in time. */
const timed = <T extends object>(client: T): T =>
  new Proxy(client, {
    get(target, name) {
      const member = Reflect.get(target, name) as unknown
      const limit = name === 'upload' ? UPLOAD_TIMEOUT : REQUEST_TIMEOUT
      if (typeof member === 'function')
        return (...args: unknown[]) => within(limit, Promise.resolve(member.apply(target, args) as unknown))
      return typeof member === 'object' && member !== null ? timed(member) : member
    },
  })

/**
 * The stored session, until it is detached: from then on a copy in memory. So an answer that comes after a log-out can
 * neither bring the old session back nor remove the next person's.
 */
function detachable(store: TokenStore) {
  let copy: { token: Token | null } | undefined
  return {
    getToken: async () => (copy ? copy.token : store.getToken()),
    setToken: async (token: Token) => {
      if (copy) copy.token = token
      else await store.setToken(token)
    },
    removeToken: async () => {
      if (copy) copy.token = null
      else await store.removeToken()
    },
    detach: async () => {
      copy = { token: null }
      copy.token = await store.getToken()
      await store.removeToken()
    },
  }
}

/** The one client of the app. `logout` ends the session on this device at once, and tells the platform on the side. */
export function createMarketplaceClient(tokenStore: TokenStore): MarketplaceClient {
  const open = () => {
    const session = detachable(tokenStore)
    const { marketplaceClientId: clientId, marketplaceApiBaseUrl: baseUrl } = settings
    return { session, sdk: timed(createInstance({ clientId, baseUrl, tokenStore: session }) as MarketplaceClient) }
  }
  let current = open()
  const logout = async () => {
    const { session, sdk } = current
    current = open()
    await session.detach()
    void sdk.logout().catch(() => undefined)
  }
  return new Proxy({} as MarketplaceClient, {
    get: (_, name) => (name === 'logout' ? logout : Reflect.get(current.sdk, name)),
  })
}
