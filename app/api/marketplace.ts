import { plainData } from '../domain/plainData.ts'
import { REQUEST_TIMEOUT, within } from '../domain/within.ts'
import { settings } from '../settings.ts'
import { openSession } from './marketplaceSession.ts'
import type { TokenStore } from './tokenStore.ts'

/** The platform's own. It is large and takes a while to start: the first screen comes before it. */
// oxlint-disable-next-line no-restricted-imports -- the one place that has it
export const library = () => import('sharetribe-flex-sdk')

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

/** One client of the library, with the session that it sees. */
function connect(tokenStore: TokenStore, lastOneGone: Promise<unknown>) {
  const session = openSession(tokenStore, lastOneGone)
  const { marketplaceClientId: clientId, marketplaceApiBaseUrl: baseUrl } = settings
  const create = async () => (await library()).createInstance({ clientId, baseUrl, tokenStore: session })
  let client: ReturnType<typeof create> | undefined

  /** Every call ends in time, with plain data. */
  const call = async ([name, member]: readonly [name: string, member?: string], args: readonly unknown[] = []) => {
    client ??= create()
    const answer = client.then(({ [name]: target }) => (member ? target![member]!(...args) : target!(...args)))
    try {
      return plainData(await within(REQUEST_TIMEOUT, answer))
    } catch (error) {
      // The library never asks again for a visitor's session that it once failed to get: a new client does.
      if ((error as { status?: number }).status === undefined) client = undefined
      throw error
    }
  }
  return { session, call }
}

/** The one client of the app. `logout` ends the session on this device at once, and tells the platform on the side. */
export function createMarketplaceClient(tokenStore: TokenStore): MarketplaceClient {
  let current = connect(tokenStore, Promise.resolve())
  const logout = async () => {
    const { session, call } = current
    const gone = session.detach()
    current = connect(
      tokenStore,
      gone.catch(() => undefined),
    )
    await gone
    void call(['logout']).catch(() => undefined)
  }
  const named = (name: string) =>
    new Proxy((...args: readonly unknown[]) => current.call([name], args), {
      get:
        (_, member: string) =>
        (...args: readonly unknown[]) =>
          current.call([name, member], args),
    })
  return new Proxy({ logout } as MarketplaceClient, {
    // Whatever has a `then` passes for a promise.
    get: (own, name: string) => (name === 'then' ? undefined : (Reflect.get(own, name) ?? named(name))),
  })
}
