import { expect, test } from 'vitest'
import { restingPlace } from './restingPlace.ts'

test.each([
  ['stays', 'low', { at: 420, speed: 0 }],
  ['stays after a little pull up', 'low', { at: 250, speed: -0.1 }],
  ['comes up', 'up', { at: 190, speed: 0 }],
  ['is flung up', 'up', { at: 380, speed: -1 }],
  ['comes down again', 'low', { at: 220, speed: 0 }],
  ['is flung down from the top, and no further', 'low', { at: 60, speed: 2 }],
  ['is flung away', 'away', { at: 410, speed: 1 }],
  ['is pulled away', 'away', { at: 520, speed: 0 }],
] as const)('a sheet of which the lower half is out of sight %s', (_, place, pulled) => {
  expect(restingPlace({ ...pulled, low: 400, height: 700 })).toBe(place)
})

test('a small sheet needs no longer pull than it is high', () => {
  expect(restingPlace({ at: 50, speed: 0, low: 0, height: 140 })).toBe('away')
  expect(restingPlace({ at: 30, speed: 0, low: 0, height: 140 })).toBe('low')
})
