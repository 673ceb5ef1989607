import { createInstance } from 'sharetribe-flex-sdk'
import { plainData } from '../domain/plainData.ts'
import { REQUEST_TIMEOUT, within } from '../domain/within.ts'
import { settings } from '../settings.ts'
import { openSession } from './marketplaceSession.ts'
import type { TokenStore } from './tokenStore.ts'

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
  readonly marketplace: Group<'show'>
  readonly currentUser: Group<'show' | 'create' | 'createWithIdp' | 'updateProfile' | 'changeEmail' | 'changePassword'>
  readonly passwordReset: Group<'request'>
  readonly users: Group<'show'>
  readonly listings: Group<'show' | 'query'>
  readonly ownListings: Group<
    'show' | 'query' | 'create' | 'createDraft' | 'update' | 'publishDraft' | 'discardDraft' | 'close' | 'open'
  >
  readonly stock: Group<'compareAndSet'>
  readonly reviews: Group<'query'>
  readonly transactions: Group<'initiate' | 'transition' | 'show' | 'query'>
  readonly messages: Group<'query' | 'send'>
  readonly stripeAccount: Group<'fetch' | 'create' | 'update'>
  readonly stripeAccountLinks: Group<'create'>
  readonly stripeCustomer: Group<'create' | 'addPaymentMethod' | 'deletePaymentMethod'>
}

/** Every call ends in time, with plain data; `unanswered` hears of those that got no answer. */
const timed = <T extends object>(client: T, unanswered: () => void): T =>
  new Proxy(client, {
    get(target, name) {
      const member = Reflect.get(target, name) as unknown
      if (typeof member === 'function')
        return async (...args: unknown[]) => {
          try {
            return plainData(await within(REQUEST_TIMEOUT, member.apply(target, args) as Promise<unknown>))
          } catch (error) {
            if ((error as { status?: number }).status === undefined) unanswered()
            throw error
          }
        }
      return typeof member === 'object' && member !== null ? timed(member, unanswered) : member
    },
  })

function connect(tokenStore: TokenStore, lastOneGone: Promise<unknown>) {
  const session = openSession(tokenStore, lastOneGone)
  const { marketplaceClientId: clientId, marketplaceApiBaseUrl: baseUrl } = settings
  // The published client never asks again for a visitor's session that it once failed to get: a new one does.
  const create = (): MarketplaceClient =>
    timed(createInstance({ clientId, baseUrl, tokenStore: session }) as MarketplaceClient, () => {
      connection.client = create()
    })
  const connection = { session, client: create() }
  return connection
}

/**
 * The one client of the app. `logout` ends the session on this device at once, and tells the platform on the side. The
 * library takes a while to start, which the first screen does not wait for: it is opened by the first call.
 */
export function createMarketplaceClient(tokenStore: TokenStore): MarketplaceClient {
  let opened: ReturnType<typeof connect> | undefined
  const open = () => (opened ??= connect(tokenStore, Promise.resolve()))
  const logout = async () => {
    const { session, client } = open()
    const gone = session.detach()
    opened = connect(
      tokenStore,
      gone.catch(() => undefined),
    )
    await gone
    void client.logout().catch(() => undefined)
  }
  return new Proxy({} as MarketplaceClient, {
    get: (_, name) => (name === 'logout' ? logout : Reflect.get(open().client, name)),
  })
}
