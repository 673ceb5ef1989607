import { expect, test, vi } from 'vitest'
import { secureStore } from '../device/storage/secureStore'
import { createTokenStore } from './tokenStore.ts'

vi.mock('../device/monitoring/crash', () => ({ reportError: vi.fn() }))

const store = createTokenStore({ clientId: 'c' })
const token = { access_token: 'a', scope: 'user', refresh_token: 'r', expires_in: 60 }

test('a session comes back whole until it is removed', async () => {
  expect(await store.getToken()).toBeNull()
  await store.setToken(token)
  expect(await store.getToken()).toEqual(token)
  await store.removeToken()
  expect(await store.getToken()).toBeNull()
})

test.each(['{"access_tok', 'null', '"a"', '{"scope":"user"}'])('%s is no session, and goes', async text => {
  await secureStore.set('st-c-token', text)
  expect(await store.getToken()).toBeNull()
  expect(await secureStore.get('st-c-token')).toBeNull()
})

test('a device that cannot read its store has a visitor', async () => {
  vi.spyOn(secureStore, 'get').mockRejectedValueOnce(new Error('The key was lost'))
  expect(await store.getToken()).toBeNull()
})
