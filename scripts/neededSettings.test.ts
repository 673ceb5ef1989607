import { expect, test, vi } from 'vitest'
import { localAddresses, refuseLocalAddresses } from './neededSettings.ts'

const web = 'EXPO_PUBLIC_WEB_BASE_URL'

/** Which of the addresses the app would look for among the local services. */
async function settingsWithout(left?: string) {
  vi.resetModules()
  vi.stubEnv('EXPO_PUBLIC_SERVICES_URL', 'http://local.test')
  for (const name of [web, ...localAddresses]) vi.stubEnv(name, name === left ? undefined : 'https://fernquill.test')
  return JSON.stringify((await import('../app/settings.ts')).settings)
}

test('a release names each address that would otherwise be a local one, and no other', async () => {
  expect(await settingsWithout()).not.toContain('local.test')
  for (const name of localAddresses) expect(await settingsWithout(name), name).toContain('local.test')
})

test('a build for the real web site is refused until it has all of them; others go on', () => {
  const complete = Object.fromEntries([web, ...localAddresses].map(name => [name, 'https://fernquill.test']))
  refuseLocalAddresses(complete)
  const forgotten = { ...complete, EXPO_PUBLIC_CMS_BASE_URL: undefined, EXPO_PUBLIC_OWN_MEDIA: '' }
  expect(() => refuseLocalAddresses(forgotten)).toThrow(/settings:\nEXPO_PUBLIC_CMS_BASE_URL\nEXPO_PUBLIC_OWN_MEDIA$/)
  refuseLocalAddresses({ ...forgotten, [web]: 'http://localhost:3000' })
  refuseLocalAddresses({})
})
