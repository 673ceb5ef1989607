import { reportError } from '../device/monitoring/crash'
import { secureStore } from '../device/storage/secureStore'
import { settleSession } from '../device/storage/sessionHandover'
import { parseJson } from '../domain/parseJson.ts'
import { settings } from '../settings.ts'

/** The marketplace's session of one person. The app reads two fields and keeps the rest as it came. */
export interface Token {
  readonly access_token: string
  /** "user" for a signed-in person. */
  readonly scope?: string
  readonly [field: string]: unknown
}

/** Also the name of the cookie that carries the session to our own backend. */
export const sessionKey = (clientId: string) => `st-${clientId}-token`

const parse = (text: string): Token | null => {
  const token = parseJson(text)
  return typeof token === 'object' && token !== null && 'access_token' in token ? (token as Token) : null
}

export function createTokenStore({ clientId }: { clientId: string }) {
  const key = sessionKey(clientId)
  // At once: the first start writes to the storage that this looks into.
  const settled = settleSession(key).catch(reportError)
  return {
    /** A session that cannot be read counts as none, and goes: at once, or with the visitor's that takes its place. */
    async getToken(): Promise<Token | null> {
      await settled
      const text = await secureStore.get(key).catch((error: unknown) => {
        reportError(error)
        return null
      })
      if (text === null) return null
      const token = parse(text)
      if (!token) await secureStore.remove(key)
      return token
    },
    setToken: (token: Token) => settled.then(() => secureStore.set(key, JSON.stringify(token))),
    removeToken: () => settled.then(() => secureStore.remove(key)),
  }
}
export type TokenStore = ReturnType<typeof createTokenStore>

export const tokenStore = createTokenStore({ clientId: settings.marketplaceClientId })
