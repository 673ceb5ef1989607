import { createClient } from '../../services/testing.ts'
import { createMarketplaceClient } from '../api/marketplace.ts'
import type { Token, TokenStore } from '../api/tokenStore.ts'
import { fetchMyUser } from '../api/users/currentUser.ts'
import { settings } from '../settings.ts'
import { runQuery } from '../store/query.ts'
import { createAppStore } from '../store/store.ts'
import type { AppWatcher } from './watcher.ts'

/** Lets the app find the local services of a test. */
export const pointTo = (url: string) =>
  Object.assign(settings, {
    webBaseUrl: url,
    marketplaceApiBaseUrl: `${url}/services/marketplace`,
    paymentApiBaseUrl: `${url}/services/payments`,
    eventsServiceBaseUrl: `${url}/services/events`,
    cmsBaseUrl: `${url}/services/cms`,
    mediaBaseUrl: `${url}/services/media`,
    ownMedia: [`${url}/services/media`],
    liveServiceBaseUrl: `${url}/services/live`,
    mapsBaseUrl: `${url}/services/maps`,
  })

/** The app of somebody who is signed in; called again, on another device or after a restart. */
export async function openApp(url: string, username: string, watchers: readonly AppWatcher[]) {
  const { session, signIn } = createClient(url)
  await signIn(username)
  const held = { token: { ...session.token } as Token | null }
  const tokenStore: TokenStore = {
    getToken: async () => held.token,
    setToken: async token => void (held.token = token),
    removeToken: async () => void (held.token = null),
  }
  const client = createMarketplaceClient(tokenStore)
  const { dispatch, getState } = createAppStore(watchers, { client, tokenStore }, () => {})
  await dispatch(runQuery(fetchMyUser(client)) as never)
  return { client, dispatch, getState, held }
}
