import { expect, test } from 'vitest'
import { audienceOf } from './audience.ts'

test('each person is there once, and visitors who are not signed in as one entry, the last', () => {
  const visitor = { isAnonymous: false }
  const [ann, bob] = [{ userId: 'ann' }, { userId: 'bob' }]
  const named = (devices: Parameters<typeof audienceOf>[0]) =>
    audienceOf(devices).map(one => one.displayName ?? one.userId)
  expect(named([[visitor], [ann, visitor], [bob], [visitor], [ann]])).toEqual(['ann', 'bob', '3 visitors'])
  expect(named([[ann], [visitor]])).toEqual(['ann', '1 visitor'])
  expect(named([])).toEqual([])
})
