import { checkForUpdate } from 'expo-in-app-updates'
import { expect, test, vi } from 'vitest'

vi.mock('expo-in-app-updates', () => ({ checkForUpdate: vi.fn() }))
vi.mock('./appInfo.ts', () => ({ appVersion: '2.3.0' }))

test.each([
  ['ios', '3.0.0', undefined, true],
  ['ios', '2.10.0', undefined, false],
  ['android', '412', 'IMMEDIATE', true],
  ['android', '412', 'FLEXIBLE', false],
] as const)('on %s, version %s (%s) in the store is needed: %s', async (platform, storeVersion, urgency, isNeeded) => {
  vi.resetModules()
  vi.doMock('./platform', () => ({ isAndroid: platform === 'android' }))
  vi.mocked(checkForUpdate).mockResolvedValue({
    updateAvailable: true,
    storeVersion,
    serverUpdateType: urgency,
  })
  const { checkStoreVersion } = await import('./storeVersion.ts')
  expect(await checkStoreVersion()).toEqual({
    isUpdateNeeded: isNeeded,
    storeUrl: expect.stringMatching(platform === 'ios' ? /^https:\/\/apps\.apple\.com/ : /^market:/),
  })
})
