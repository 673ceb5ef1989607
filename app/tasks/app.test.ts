import { expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../api/marketplace.ts'
import type { TokenStore } from '../api/tokenStore.ts'
import { restartApp } from '../device/lifecycle/restart'
import { updateLang } from '../store/app.ts'
import { updateRecords } from '../store/entities.ts'
import { deleteToken } from '../store/session.ts'
import { createAppStore } from '../store/store.ts'
import { updateUser, userUpdated, userUpdateFailed } from '../store/users/user.ts'
import { appWatcher } from './app.ts'
import { readStart } from './start.ts'

vi.mock('../device/lifecycle/restart', () => ({ restartApp: vi.fn() }))
vi.mock('../device/monitoring/crash', () => ({ reportError: vi.fn() }))

const tokenStore = { getToken: async () => null } as unknown as TokenStore

test.each([
  ['is saved', userUpdated(updateUser())],
  ['cannot be saved', userUpdateFailed({}, updateUser())],
  ['is given up by a log-out', deleteToken()],
])('a language change ends in a restart, also when the profile %s', async (_, outcome) => {
  vi.mocked(restartApp).mockClear()
  const store = createAppStore([appWatcher], { client: {} as MarketplaceClient, tokenStore }, () => {})
  store.dispatch(updateRecords({ myUser: () => ({ id: 'u1' }) }))
  store.dispatch(updateLang('en'))
  await new Promise(resolve => setTimeout(resolve))
  expect(restartApp).not.toHaveBeenCalled()
  store.dispatch(outcome)
  await vi.waitFor(() => expect(restartApp).toHaveBeenCalledOnce())
  expect(store.getState().App.isLoading).toBe(false)
})

test('start-up leaves out what it could not read; what the editors left empty is empty', async () => {
  const pages = { data: { attributes: { hero: null, cards: null } } }
  vi.stubGlobal('fetch', async (url: string) => {
    if (!url.includes('/api/mobile-')) throw new TypeError('offline')
    return Response.json(url.includes('maintenances') ? { data: [] } : pages)
  })
  expect(await readStart(tokenStore)).toEqual({
    isSignedIn: false,
    deviceId: expect.any(String),
    lastVisitedAt: null,
    hasMaintenance: false,
    homeData: {},
    feedData: { hero: {}, cards: [] },
  })
})
