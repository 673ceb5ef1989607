import { expect } from 'vitest'
import { isAndroid, recordOf, sessionOf, test } from './app.ts'

test('a person signs in, opens a plant and likes it', async ({ openPhone, control }) => {
  const iris = openPhone()
  await iris.press('Messages')
  await iris.press('Sign In')
  await iris.type('Your email address', 'iris@fernquill.test')
  await iris.type('Password', 'leaf-and-root')
  await iris.press('Sign In')
  await iris.sees('My Messages')
  await iris.press('Discover')
  await iris.press('Philodendron Pink Princess 🌱')
  await iris.press(/^My Favorites, Philodendron Pink Princess/)

  const { listings } = await control.names()
  await expect.poll(async () => (await recordOf('iris')).publicData.likedListings).toContain(listings['pink-princess'])
})

test('a session outlives the app, and earlier versions kept it elsewhere', async ({ openPhone }) => {
  const session = await sessionOf('iris')
  const used = { LAST_VISITED_AT: '2027-01-01T00:00:00.000Z' }
  for (const setup of [{ keychain: session, storage: used }, { storage: { ...session, ...used } }]) {
    const iris = openPhone(setup)
    await iris.sees('My Feed')
    await iris.press('Profile')
    await iris.sees('Personal Information')
    const { keychain, storage } = iris.phone.device
    expect(Object.fromEntries(keychain)).toEqual(session)
    expect(Object.fromEntries(storage)).not.toMatchObject(session)
  }
})

test.skipIf(isAndroid)(
  'an iPhone keeps the session of an app that was deleted, and it counts no more',
  async ({ openPhone }) => {
    const somebody = openPhone({ keychain: await sessionOf('iris') })
    await somebody.press('Messages')
    await somebody.press('Sign In')
    await somebody.sees('Your email address')
  },
)
