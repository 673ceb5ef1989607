import { expect } from 'vitest'
import { isAndroid, recordOf, sessionOf, test } from './app.ts'

test('Facebook signs in who allows tracking, which only iPhones ask', async ({ openPhone }) => {
  const iris = openPhone({ denies: isAndroid ? ['tracking'] : [] })
  await iris.press('Messages')
  await iris.press('Sign In')
  await iris.press('Continue with Facebook')
  await iris.sees('My Messages')
})

test.skipIf(isAndroid)('who allows no tracking may take Apple or an address', async ({ openPhone }) => {
  const iris = openPhone({ denies: ['tracking'] })
  await iris.press('Messages')
  await iris.press('Sign In')
  await iris.press('Continue with Facebook')
  await iris.sees('Facebook cannot sign you in')
  await iris.press('Continue with Apple')
  await iris.sees('My Messages')
})

test('a build without settings measures nothing and offers no Facebook', async ({ openPhone }) => {
  const iris = openPhone({ isBare: true, storage: await sessionOf('iris') })
  await iris.press('Discover')
  await iris.press(/^My Favorites, Philodendron Pink Princess/)
  await expect.poll(async () => (await recordOf('iris')).publicData.likedListings).toHaveLength(1)
  await iris.press('Profile')
  await iris.press('Log Out')
  await iris.press('Yes')
  await iris.press('Messages')
  await iris.press('Sign In')
  await iris.sees('Your email address')
  expect(iris.read()).not.toContain('Facebook')
  expect(iris.read().includes('— OR —')).toBe(!isAndroid)
})
