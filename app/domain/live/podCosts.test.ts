import { expect, test } from 'vitest'
import { convertSecondsToPods, getPodCosts } from './podCosts.ts'

test.each([
  [0, 0],
  [600, 0],
  [601, 1],
  [2400, 1],
  [2460, 2],
  [4200, 2],
  [4260, 3],
])('%i seconds on air are %i pods', (seconds, pods) => expect(convertSecondsToPods(seconds)).toBe(pods))

// The 5th of January 2026 is a Monday.
test.each([
  ['reaches the free evening', '2026-01-06T19:05Z', 3, {}, { live: 1198, next: 0 }],
  ['the same with a free pod', '2026-01-06T19:05Z', 3, { freePods: 1 }, { live: 599, next: 0 }],
  ['on a Monday', '2026-01-05T10:25Z', 2, {}, { live: 0, next: 0 }],
  ['from a Sunday into the Monday', '2026-01-04T23:30Z', 6, {}, { live: 5 * 599, next: 0 }],
  ['after the free evening', '2026-01-06T23:40Z', 1, {}, { live: 599, next: 599 }],
  ['20 minutes late are the next half hour', '2026-01-06T19:50Z', 1, {}, { live: 0, next: 0 }],
  ['into a second evening, which is not free', '2026-01-06T22:00Z', 45, {}, { live: 42 * 599, next: 0 }],
  ['half past seven on a host’s clock behind UTC', '2026-01-06T00:30Z', 1, { ahead: -300 }, { live: 599, next: 0 }],
  ['and on the Sunday before', '2026-01-05T00:30Z', 1, { ahead: -300 }, { live: 0, next: 0 }],
  ['a clock ahead of UTC', '2026-01-06T11:00Z', 1, { ahead: 540 }, { live: 0, next: 0 }],
] as [string, string, number, { freePods?: number; ahead?: number }, object][])(
  'what a show costs its host: %s',
  (_, startAt, pods, { freePods = 0, ahead = 0 }, costs) =>
    expect(getPodCosts(Date.parse(startAt), pods, freePods, ahead)).toEqual(costs),
)
