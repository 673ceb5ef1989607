/*
 * Gives chatRows one conversation, the offers made meanwhile and a message on its way, and checks
 * the order of the rows, their days, their sides and where each group ends. The conversation goes
 * in with the newest first and comes out with the oldest first.
 */
import { expect, test } from 'vitest'
import type { Message } from '../../domain/records/records.ts'
import { chatRows } from './chatRows.ts'

/**
 * "02T12:00" becomes 2027-01-02T12:00:00, which is read as local time because it names no zone.
 */
const at = (time: string) => new Date(`2027-01-${time}:00`)
const say = (_id: string, time: string, who = 'me'): Message => ({
  _id,
  text: _id,
  createdAt: at(time),
  user: { _id: who },
})
/**
 * Amounts are in cents: 4000 is told as $40.00.
 */
const price = { amount: 4000, currency: 'USD' }

test('a chat tells each day once, who spoke in one go, and what was offered meanwhile', () => {
  // "two" and "three" are four minutes apart, but offers stand between them, so both end a group.
  // "three" and "four" are 25 minutes apart, more than the ten allowed. The update without a date
  // takes the 12:03 of the step before it.
  const rows = chatRows({
    myId: 'me',
    conversation: [
      say('five', '03T09:00', 'you'),
      say('four', '02T12:30'),
      { ...say('spaces', '02T12:06'), text: '' },
      say('three', '02T12:05'),
      say('two', '02T12:01'),
      say('one', '02T12:00', 'you'),
    ],
    offers: [
      { action: 'initiate', createdAt: at('02T11:00').toISOString(), amount: price },
      { action: 'counter', createdAt: at('02T12:03').toISOString(), displayName: 'Fern O', amount: price },
      // Nobody knows when, or for how much.
      { action: 'update', displayName: 'Fern O', amount: { ...price, amount: 5000 } },
      { action: 'update', createdAt: at('02T12:04').toISOString(), displayName: 'Fern O' },
      { action: 'unheard-of', createdAt: at('02T12:04').toISOString() },
    ],
    outbox: [{ id: 'six', text: 'six', photos: [] }],
  })
  expect(
    rows.map(row =>
      'outgoing' in row
        ? row.key
        : [row.day, 'offer' in row ? row.offer : `${row.key}${row.isMine ? ' mine' : ''}${row.isLast ? ' last' : ''}`],
    ),
  ).toEqual([
    ['Jan 2, 2027', 'An offer was initiated, click on the header to see more'],
    [undefined, 'one last'],
    [undefined, 'two mine last'],
    [undefined, 'Fern O countered the offer to $40.00'],
    [undefined, 'Fern O updated the offer to $50.00'],
    [undefined, 'three mine last'],
    [undefined, 'four mine last'],
    ['Jan 3, 2027', 'five last'],
    'six',
  ])
})
