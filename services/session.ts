/*
 * Issues tokens for visitors and users, checks passwords and finds the session behind a request. A
 * token is random text that goes to the caller; the store keeps its SHA-256 digest as the id, so
 * `read` finds it by hashing the text again. Signing in makes an access and a refresh token with
 * the same session id, by which `renew` carries the session on and `endSession` removes it.
 * `sessionFor` chooses by the path where to look for the token.
 */
import { createHash, randomBytes, randomUUID, scryptSync, timingSafeEqual } from 'node:crypto'
import type { IncomingHttpHeaders } from 'node:http'
import type { Token, User } from './records.ts'
import type { Services } from './services.ts'

const accessSeconds = 86_400
const refreshDays = 180

export const digest = (text: string) => createHash('sha256').update(text).digest('hex')

const scrypt = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 2048 }).toString('hex')

export const hashPassword = (password: string, salt = randomBytes(12).toString('hex')) =>
  `${salt}:${scrypt(password, salt)}`

/**
 * Hashes the password again with the stored salt. `kept` has to come from `hashPassword`, since
 * `timingSafeEqual` throws on inputs of unequal length.
 */
export const isPassword = (password: string, kept: string) => {
  const [salt = '', hash = ''] = kept.split(':')
  return timingSafeEqual(Buffer.from(scrypt(password, salt)), Buffer.from(hash))
}

type Bundle = Pick<Services, 'store' | 'clock'>

const issue = ({ store, clock }: Bundle, use: Token['use'], session: string, userId?: string) => {
  const text = randomBytes(32).toString('base64url')
  const expiresAt = clock.now() + (use === 'access' ? accessSeconds : refreshDays * 86_400) * 1000
  store.save('tokens', { id: digest(text), session, use, userId, expiresAt })
  return text
}

const read = ({ store, clock }: Bundle, use: Token['use'], text: unknown) => {
  const token = typeof text === 'string' ? store.get('tokens', digest(text)) : undefined
  // A token counts for its own use only, and no longer at the very moment of `expiresAt`.
  return token?.use === use && token.expiresAt > clock.now() ? token : undefined
}

const tokenObject = (access: string, scope: string, refresh?: string) => ({
  access_token: access,
  token_type: 'bearer',
  expires_in: accessSeconds,
  scope,
  ...(refresh && { refresh_token: refresh }),
})

export const visitorToken = (services: Bundle) => tokenObject(issue(services, 'access', randomUUID()), 'public-read')

export const signIn = (services: Bundle, user: User) => {
  const session = randomUUID()
  const refresh = issue(services, 'refresh', session, user.id)
  return tokenObject(issue(services, 'access', session, user.id), 'user', refresh)
}

/** The refresh token stays as it is: calls that run side by side may each renew the session. */
export const renew = (services: Bundle, refresh: unknown) => {
  const token = read(services, 'refresh', refresh)
  return token && tokenObject(issue(services, 'access', token.session, token.userId), 'user', String(refresh))
}

export const endSession = (services: Bundle, refresh: unknown) => {
  // Without a live refresh token this is undefined, which matches no token, so nothing is removed.
  const session = read(services, 'refresh', refresh)?.session
  for (const { id } of services.store.all('tokens').filter(token => token.session === session))
    services.store.remove('tokens', id)
}

/**
 * Undefined means no session, an empty object a visitor, and `user` a signed-in person. A token
 * whose user is no longer in the store gives no session.
 */
const sessionOf = ({ store }: Bundle, token?: Token) => {
  if (!token) return undefined
  if (!token.userId) return {}
  const user = store.get('users', token.userId)
  return user && { user }
}

const bearerSession = (services: Bundle, authorization = '') =>
  sessionOf(services, read(services, 'access', /^bearer (.+)$/i.exec(authorization)?.[1]))

/** Whose session a whole token object is. */
export const sessionOfTokens = (services: Bundle, { access_token, refresh_token }: Readonly<Record<string, unknown>>) =>
  sessionOf(services, read(services, 'access', access_token) ?? read(services, 'refresh', refresh_token))

/** The own backend takes the whole token object, as a cookie or, from browsers, in a header that scripts may set. */
const cookieSession = (services: Bundle, cookies = '') => {
  // Takes the value of the first cookie named like `st-abc-token`, up to the next semicolon or
  // space.
  const value = /(?:^|;\s*)st-[^=;\s]+-token=([^;\s]+)/.exec(cookies)?.[1]
  if (!value) return undefined
  // A wrong percent code or text that is not JSON makes the request one without a session instead
  // of an error.
  try {
    return sessionOfTokens(services, JSON.parse(decodeURIComponent(value)) as Record<string, unknown>)
  } catch {
    return undefined
  }
}

/**
 * For `/api/` paths the header wins over the cookie when both are sent.
 */
export const sessionFor = (services: Bundle, path: string, headers: IncomingHttpHeaders) =>
  path.startsWith('/api/')
    ? cookieSession(services, headers['x-session-cookie']?.toString() ?? headers.cookie)
    : bearerSession(services, headers.authorization)
