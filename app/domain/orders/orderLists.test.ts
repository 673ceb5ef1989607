/*
 * Checks which orders a list takes in, how they are sorted, and where the ranges of a sales export
 * begin. Orders are built from short tuples and compared by their ids joined into one string, so
 * an expected order reads as a sentence. The sorting cases mix up page position, time and unread
 * marks on purpose, so that no single one of them explains the result.
 */
import { expect, test } from 'vitest'
import type { Booking } from '../records/records.ts'
import { exportRanges, startOfRange } from './exportRanges.ts'
import { inPageOrder, listedSteps, sortBookingsByAttention } from './orderLists.ts'
import type { TxRole } from './orderProcess.ts'

/** Orders by their names: a last step, then what else there is to say. */
const orders = (...all: [_id: string, step: string, more?: { at?: number; liveId?: string; isUnread?: true }][]) =>
  all.map(([_id, step, { at = 0, liveId, isUnread } = {}]): Booking => {
    // Both sides get the same mark, so the role passed to the sorting makes no difference to who
    // counts as unread.
    const metadata = { messageNotRodeByCustomer: isUnread, messageNotRodeByProvider: isUnread }
    return {
      _id,
      ...(liveId && { liveId }),
      attributes: { lastTransition: `transition/${step}`, lastTransitionedAt: new Date(at), metadata },
    }
  })
const names = (list: readonly Booking[]) => list.map(({ _id }) => _id).join(' ')

test('questions, counter-offers and what came to nothing are in no list; what is still to be paid is', () => {
  const isListed = (step: string) => listedSteps.includes(`transition/${step}`)
  // The filter returns the steps that are listed after all, so a failure names them.
  expect(['enquire', 'provider-update-offer', 'expire-payment', 'expire-reserve-pending'].filter(isListed)).toEqual([])
  const steps = ['negotiate-amount', 'request-payment', 'request-payment-sync', 'confirm-payment', 'cancel']
  expect(steps.filter(isListed)).toEqual(steps)
})

test('on a page shows stand together and first, then come those who wait for an answer', () => {
  const page = orders(
    ['first', 'cancel'],
    ['unread', 'cancel', { isUnread: true }],
    ['show a', 'cancel', { liveId: 'a' }],
    ['longer unread', 'cancel', { isUnread: true }],
    ['show b', 'cancel', { liveId: 'b' }],
    ['show a, too', 'cancel', { liveId: 'a' }],
  )
  // Show ids sort downwards, so b stands before a, and orders without a show, compared as an empty
  // string, come last. The sort is stable: within show a, and among the rest, the order made by
  // waiting stays.
  expect(names(inPageOrder(page, 'provider'))).toBe('show b show a show a, too longer unread unread first')
})

test.each<[role: TxRole, order: string]>([
  ['provider', 'reserve paid won offered shipped'],
  ['customer', 'reserve won paid offered shipped'],
])('what the %s has to see to comes first, the latest before all', (role, order) => {
  // The shipped order has the latest time, 5, and still ends up last, because time counts only
  // within the group that comes first. For the provider that group is reserve (4) and paid (2);
  // the others follow as they were given.
  const list = orders(
    ['won', 'accept-reserve-bid', { at: 3 }],
    ['paid', 'confirm-payment', { at: 2 }],
    ['offered', 'negotiate-amount', { at: 1 }],
    ['shipped', 'mark-delivered', { at: 5 }],
    ['reserve', 'request-payment-after-reserve-bid', { at: 4 }],
  )
  expect(names(sortBookingsByAttention(list, role))).toBe(order)
})

test('sales are exported from a midnight in UTC, or all of them', () => {
  // Half an hour before midnight in UTC, zones ahead of it are already in April. Counting by a
  // local clock there would give other days.
  const now = Date.parse('2027-03-31T23:30:00Z')
  // The cut at 19 characters leaves date and time to the second. From March 31 the expected starts
  // lie 0, 7 and 28 days, three months and a year back, then at the first of the month and of the
  // year; undefined stands for no lower limit.
  expect(exportRanges.map(range => startOfRange(range, now)?.slice(0, 19))).toEqual([
    '2027-03-31T00:00:00',
    '2027-03-24T00:00:00',
    '2027-03-03T00:00:00',
    '2026-12-31T00:00:00',
    '2026-03-31T00:00:00',
    '2027-03-01T00:00:00',
    '2027-01-01T00:00:00',
    undefined,
  ])
})
