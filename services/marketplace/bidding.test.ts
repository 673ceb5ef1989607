import { expect, test } from 'vitest'
import { type Auction, placeBid } from './bidding.ts'

const ledBy = (userId: string, maximum: number) => ({ userId, maximum })

/** Amounts in cents; entries as "who amount", newest first. */
test.each<[string, Auction, [string, number], string, number, [string, number] | undefined, string[]]>([
  ['the first one', { current: 2000 }, ['ann', 9000], 'leads', 2100, ['ann', 9000], ['ann 2100']],
  [
    'the first one at the reserve',
    { current: 2000, reserve: 5000 },
    ['ann', 5000],
    'leads',
    5000,
    ['ann', 5000],
    ['ann 5000'],
  ],
  [
    'a higher one',
    { current: 3100, leader: ledBy('bob', 5000) },
    ['ann', 9000],
    'leads',
    5100,
    ['ann', 9000],
    ['ann 5100'],
  ],
  [
    'one that is hardly higher',
    { current: 3100, leader: ledBy('bob', 5000) },
    ['ann', 5050],
    'leads',
    5050,
    ['ann', 5050],
    ['ann 5050'],
  ],
  [
    'one below the leader’s maximum',
    { current: 3100, leader: ledBy('bob', 5000) },
    ['ann', 4000],
    'outbid',
    4100,
    ['bob', 5000],
    ['bob 4100 auto', 'ann 4000'],
  ],
  [
    'one of the leader’s maximum',
    { current: 3100, leader: ledBy('bob', 5000) },
    ['ann', 5000],
    'outbid',
    5000,
    ['bob', 5000],
    ['bob 5000 auto', 'ann 5000'],
  ],
  [
    'the leader’s own higher one',
    { current: 3100, reserve: 8000, leader: ledBy('ann', 5000) },
    ['ann', 7000],
    'leads',
    3100,
    ['ann', 7000],
    [],
  ],
  [
    'the leader’s own, up to the reserve',
    { current: 3100, reserve: 8000, leader: ledBy('ann', 5000) },
    ['ann', 9000],
    'leads',
    8000,
    ['ann', 9000],
    ['ann 8000'],
  ],
  [
    'the leader’s own once more',
    { current: 2100, leader: ledBy('ann', 2100) },
    ['ann', 2100],
    'leads',
    2100,
    ['ann', 2100],
    [],
  ],
])('%s', (_, auction, [userId, amount], kind, current, leader, entries) => {
  const outcome = placeBid(auction, { userId, amount })!
  expect(outcome).toMatchObject({ kind, auction: { current, leader: leader && ledBy(...leader) } })
  expect(outcome.entries.map(entry => [entry.userId, entry.amount, entry.type].filter(Boolean).join(' '))).toEqual(
    entries,
  )
})

test.each<[string, Auction, [string, number]]>([
  ['less than a dollar above', { current: 2000 }, ['ann', 2099]],
  ['the leader’s own lower one', { current: 3100, leader: ledBy('ann', 5000) }, ['ann', 4900]],
])('too low: %s', (_, auction, [userId, amount]) => expect(placeBid(auction, { userId, amount })).toBeUndefined())
