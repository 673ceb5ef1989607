import { getByRole } from '@testing-library/dom'
import { expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { updateRecords } from '../../store/entities.ts'
import { authSucceeded, deleteToken } from '../../store/session.ts'
import { createAppStore } from '../../store/store.ts'
import { generateUserTmpCode, updateUser } from '../../store/users/user.ts'
import { userWatcher } from './user.ts'

const calls: unknown[] = []
vi.mock('../../api/upload.ts', () => ({
  uploadImageOnline: async (_: unknown, picture: unknown) => {
    if (!picture) return undefined
    calls.push('upload')
    return 'image-1'
  },
}))

const picture = { uri: 'file://leaf', fileName: 'leaf.png', contentType: 'image/png' }
const profile = { user: { firstName: 'Iris' } }

function setUp(status = 200, isCutOff = false) {
  calls.length = 0
  const answer = (call: unknown) => {
    calls.push(call)
    const data = { id: 'u1', type: 'currentUser', attributes: { profile: { firstName: 'Iris' } } }
    return Promise.resolve({ status, data: { data } })
  }
  const updateProfile = (changes: unknown) => (isCutOff ? Promise.reject(new TypeError('offline')) : answer(changes))
  const currentUser = { show: () => answer('read'), updateProfile }
  const client = { currentUser, passwordReset: { request: answer } } as unknown as MarketplaceClient
  const services = { client, tokenStore: {} as TokenStore }
  const store = createAppStore([userWatcher], services, () => {})
  const load = (privateData = {}) => store.dispatch(updateRecords({ myUser: () => ({ id: 'u1', privateData }) }))
  const ended = () => vi.waitFor(() => expect(store.getState().user.isLoading).toBe(false))
  return { store, load, ended }
}

test('a profile is written once the person is known, its picture with a session that was just renewed', async () => {
  const { store, load, ended } = setUp()
  store.dispatch(authSucceeded())
  store.dispatch(updateUser(profile, picture))
  await Promise.resolve()
  expect(calls).toEqual([])
  load()
  await ended()
  expect(calls).toEqual(['read', 'upload', { firstName: 'Iris', profileImageId: 'image-1' }])
  expect(store.getState()).toMatchObject({ user: { result: 'success' }, entities: { myUser: { firstName: 'Iris' } } })
})

test('a picture that was not taken says so wherever its owner is by then', async () => {
  const { store, load, ended } = setUp(500)
  store.dispatch(authSucceeded())
  load()
  store.dispatch(updateUser({}, picture))
  await ended()
  expect(getByRole(document.body, 'alertdialog').textContent).toContain('An error has occured')
})

test('a write that waits for one person never reaches the next', async () => {
  const { store, load } = setUp()
  store.dispatch(authSucceeded())
  store.dispatch(updateUser(profile))
  store.dispatch(deleteToken())
  store.dispatch(authSucceeded())
  load()
  await new Promise(resolve => setTimeout(resolve))
  expect(calls).toEqual([])
})

test.each([
  ['refused', 403, true],
  ['without an answer', 0, true],
  ["a visitor's", 200, false],
])('a write that is %s is a failed one', async (_, status, isSignedIn) => {
  const { store, load, ended } = setUp(status)
  if (isSignedIn) store.dispatch(authSucceeded())
  load()
  store.dispatch(updateUser(profile))
  await ended()
  expect(store.getState().user).toMatchObject({ result: 'failure', error: { status: isSignedIn ? status : 401 } })
})

test.each([
  ['Iris', 'success'],
  ['Noah', 'failure'],
])('a write whose answer got lost has happened if the record shows it: %s is a %s', async (firstName, result) => {
  const { store, load, ended } = setUp(200, true)
  store.dispatch(authSucceeded())
  load()
  store.dispatch(updateUser({ user: { firstName } }))
  await ended()
  expect(store.getState().user.result).toBe(result)
})

test.each([
  ["joins the other devices' ones", false, ['b', 'a']],
  ['takes their place when asked to', true, ['b']],
])('the push token of a device %s', async (_, dontMerge, fcmDeviceTokens) => {
  const { store, load, ended } = setUp()
  store.dispatch(authSucceeded())
  load({ fcmDeviceTokens: ['a', 'b'] })
  const privateData = { badge: 0, fcmDeviceTokens: ['b'] }
  store.dispatch(updateUser({ user: { privateData } }, null, false, false, dontMerge))
  await ended()
  expect(calls).toEqual([{ privateData: { badge: 0, fcmDeviceTokens } }])
})

test.each([
  [200, { result: 'success', error: null }],
  [409, { result: 'failure', error: { message: 'screen:user:ErrorEmailNotFound' } }],
  [0, { result: 'failure', error: { message: 'screen:form:Error' } }],
])('a password reset that is answered %s says so', async (status, outcome) => {
  const { store } = setUp(status)
  store.dispatch(generateUserTmpCode('iris@fernquill.test'))
  await vi.waitFor(() => expect(store.getState().user).toMatchObject({ isFBLoading: false, ...outcome }))
  expect(calls).toEqual([{ email: 'iris@fernquill.test' }])
})
