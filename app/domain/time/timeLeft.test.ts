import { expect, test } from 'vitest'
import { getTimeLeft, hasAuctionEnded } from './timeLeft.ts'

test.each([
  ['2030-01-03T03:04:05Z', '2,3,4,5'],
  ['2030-01-02T00:00:00Z', '1,0,0,0'],
  ['2030-01-01T23:59:59.900Z', '0,23,59,59'],
  ['2029-12-31T23:00:00Z', '0,0,0,0'],
  ['some day', '0,0,0,0'],
])('from new year until %s', (end, left) => {
  expect(Object.values(getTimeLeft(Date.parse(end), Date.parse('2030-01-01T00:00:00Z'))).join()).toBe(left)
})

test('an auction is open up to its last moment; one without an end stays open', () => {
  const end = '2027-01-01T12:00:00.000Z'
  expect(hasAuctionEnded(end, Date.parse(end))).toBe(false)
  expect(hasAuctionEnded(end, Date.parse(end) + 1)).toBe(true)
  expect(hasAuctionEnded(undefined, Date.parse(end))).toBe(false)
})
