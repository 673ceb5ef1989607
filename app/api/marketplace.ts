import { createInstance } from 'sharetribe-flex-sdk'
import { REQUEST_TIMEOUT, UPLOAD_TIMEOUT, within } from '../domain/within.ts'
import { settings } from '../settings.ts'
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
const timed = <T extends object>(client: T, ms = REQUEST_TIMEOUT): T =>
  new Proxy(client, {
    get(target, name) {
      const member = Reflect.get(target, name) as unknown
      const limit = name === 'upload' ? UPLOAD_TIMEOUT : ms
      if (typeof member === 'function')
        return (...args: unknown[]) => within(limit, Promise.resolve(member.apply(target, args) as unknown))
      return typeof member === 'object' && member !== null ? timed(member, ms) : member
    },
  })

export const createMarketplaceClient = (tokenStore: TokenStore) =>
  timed(
    createInstance({
      clientId: settings.marketplaceClientId,
      baseUrl: settings.marketplaceApiBaseUrl,
      tokenStore,
    }) as MarketplaceClient,
  )
