import { REQUEST_TIMEOUT, within } from '../domain/within.ts'
import { settings } from '../settings.ts'
import { queryText } from './queryText.ts'
import type { Token, TokenStore } from './tokenStore.ts'

const refusals = [400, 401, 403]

/** A person's session made fresh; null when the platform refuses. Any other answer is a failure and settles nothing. */
async function renewed({ refresh_token }: Token): Promise<Token | null> {
  const form = { client_id: settings.marketplaceClientId, grant_type: 'refresh_token', refresh_token }
  const request = fetch(`${settings.marketplaceApiBaseUrl}/v1/auth/token`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', Accept: 'application/json' },
    body: queryText(form),
  })
  const response = await within(REQUEST_TIMEOUT, request)
  if (refusals.includes(response.status)) return null
  if (!response.ok) throw new Error(`The session could not be renewed, status ${response.status}`)
  return response.json()
}

/**
 * The stored session as one marketplace client sees it, until it is detached: from then on a copy in memory. So an
 * answer that comes after a log-out can neither bring the old session back nor remove the next person's.
 */
export function openSession(store: TokenStore, lastOneGone: Promise<unknown>) {
  let copy: { token: Token | null } | undefined

  const write = async (token: Token) => {
    if (copy) copy.token = token
    else await store.setToken(token)
  }

  /** Whenever the client fails to renew a person's session, it goes on as a visitor: it may only after a refusal. */
  const keepPerson = async (next: Token) => {
    const held = next.refresh_token ? null : await store.getToken()
    const fresh = held?.refresh_token ? await renewed(held) : null
    if (!fresh) return
    await write(fresh)
    throw new Error('The session was renewed too late for this request')
  }

  return {
    getToken: async () => {
      await lastOneGone
      return copy ? copy.token : store.getToken()
    },
    setToken: async (token: Token) => {
      await lastOneGone
      if (!copy) await keepPerson(token)
      await write(token)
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
