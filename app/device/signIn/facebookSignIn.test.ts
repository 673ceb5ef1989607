import { beforeEach, expect, test, vi } from 'vitest'
import { facebookSignIn } from './facebookSignIn.ts'

const { getCurrentAccessToken, logInWithPermissions, requestTrackingPermissionsAsync } = vi.hoisted(() => ({
  getCurrentAccessToken: vi.fn(),
  logInWithPermissions: vi.fn(),
  requestTrackingPermissionsAsync: vi.fn(),
}))
vi.mock('expo-tracking-transparency', () => ({ requestTrackingPermissionsAsync }))
vi.mock('react-native-fbsdk-next', () => ({
  AccessToken: { getCurrentAccessToken },
  LoginManager: { logInWithPermissions },
}))

const token = (accessToken: string, lifetime = 1000) => ({ accessToken, expirationTime: Date.now() + lifetime })

beforeEach(() => vi.resetAllMocks())

test.each([
  ['held', [token('held')], undefined, ['held'], 0],
  ['none held', [null, token('new')], { isCancelled: false }, ['new'], 1],
  ['an outdated one held', [token('old', -1), token('new')], { isCancelled: false }, ['new'], 1],
  ['none held, and the person cancels', [null], { isCancelled: true }, [], 1],
  ['none held, and the person allows no tracking', [null], 'denied', ['denied'], 0],
])('a token: %s', async (_, held, login, given, times) => {
  for (const one of held) getCurrentAccessToken.mockResolvedValueOnce(one)
  logInWithPermissions.mockResolvedValue(login)
  requestTrackingPermissionsAsync.mockResolvedValue({ granted: login !== 'denied' })
  const onToken = vi.fn()
  await facebookSignIn(onToken, () => onToken('denied'))
  expect(onToken.mock.calls.flat()).toEqual(given)
  expect(logInWithPermissions).toHaveBeenCalledTimes(times)
})
