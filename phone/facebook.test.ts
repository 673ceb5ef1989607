import { expect } from 'vitest'
import { isAndroid, test } from './app.ts'

test('Facebook signs in who allows tracking, which only iPhones ask', async ({ openPhone }) => {
  const iris = openPhone({ denies: isAndroid ? ['tracking'] : [] })
  await iris.press('Messages')
  await iris.press('Sign In')
  await iris.press('Continue with Facebook')
  await iris.sees('This page is being prepared.')
})

test.skipIf(isAndroid)('who allows no tracking may take Apple or an address', async ({ openPhone }) => {
  const iris = openPhone({ denies: ['tracking'] })
  await iris.press('Messages')
  await iris.press('Sign In')
  await iris.press('Continue with Facebook')
  await iris.sees('Facebook cannot sign you in')
  await iris.press('Continue with Apple')
  await iris.sees('This page is being prepared.')
})

test('a build without settings offers no Facebook, and asks for none of its parts', async ({ openPhone }) => {
  const somebody = openPhone({ isBare: true })
  await somebody.press('Messages')
  await somebody.press('Sign In')
  await somebody.sees('Your email address')
  expect(somebody.read()).not.toContain('Facebook')
  expect(somebody.read().includes('— OR —')).toBe(!isAndroid)
})
