import { expect, test } from 'vitest'
import { audienceOf } from './audience.ts'

test('visitors who are not signed in count as one entry, the last', () => {
  const visitor = { isAnonymous: false }
  const [ann, bob] = [{ userId: 'ann' }, { userId: 'bob' }]
  const named = (devices: Parameters<typeof audienceOf>[0]) =>
    audienceOf(devices).map(one => one.displayName ?? one.userId)
  expect(named([[visitor], [ann, visitor], [bob], [visitor]])).toEqual(['ann', 'bob', '3 visitors'])
  expect(named([[ann], [visitor]])).toEqual(['ann', '1 visitor'])
  expect(named([])).toEqual([])
})
