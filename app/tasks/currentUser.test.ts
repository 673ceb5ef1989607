/*
 * Checks that a log-out goes through to its end on the device even when both remote steps fail.
 * The client rejects and the push module throws the same error, which the store's error handler
 * collects. What is left in the storage and in that list then shows that neither failure stopped
 * the rest.
 */
import { expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../api/marketplace.ts'
import type { TokenStore } from '../api/tokenStore.ts'
import { storage } from '../device/storage'
import { logOut } from '../store/currentUser.ts'
import { selectCurrentUserIsSignedIn } from '../store/currentUserSelectors.ts'
import { authSucceeded } from '../store/signIn.ts'
import { createAppStore } from '../store/store.ts'
import { currentUserWatcher } from './currentUser.ts'

const broken = new Error('broken')
// The error is thrown in the call and not while the module loads, so the watcher can still be
// imported.
vi.mock('../device/push', () => ({
  logOutOfPush: () => {
    throw broken
  },
}))

test('a log-out clears this device, though neither the session nor the push service can be ended', async () => {
  const reported: unknown[] = []
  const client = { logout: () => Promise.reject(broken) } as unknown as MarketplaceClient
  const services = { client, tokenStore: {} as TokenStore }
  const store = createAppStore([currentUserWatcher], services, error => reported.push(error))
  store.dispatch(authSucceeded())
  await storage.set('QuickPayPlants', '[]')
  // The one key that has to survive, to show that the storage is not simply emptied.
  await storage.set('fql_listing_view_count', '{}')

  store.dispatch(logOut())
  // Read without waiting: the person is signed out at once, before either remote step has failed.
  expect(selectCurrentUserIsSignedIn(store.getState())).toBe(false)
  await vi.waitFor(async () => expect(await storage.keys()).toEqual(['fql_listing_view_count']))
  expect(reported).toEqual([broken, broken])
})
