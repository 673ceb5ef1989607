import { expect, test } from 'vitest'
import type { Booking } from '../records/records.ts'
import { inOrderOfWaiting, isConversation } from './conversations.ts'

const order = (_id: string, attributes: Booking['attributes'] = {}, more: Partial<Booking> = {}): Booking => ({
  _id,
  attributes,
  ...more,
})

test.each<[step: string, isTalk: boolean]>([
  ['enquire', false],
  ['accept-reserve-bid', false],
  ['request-payment-sync', false],
  ['negotiate-amount', true],
  ['negotiate-amount-after-enquiry', true],
  ['customer-update-offer', true],
  ['provider-accept-offer', true],
])('an order after "%s" without a word is a conversation: %s', (step, isTalk) => {
  const lastTransition = `transition/${step}`
  expect(isConversation(order('a', { lastTransition }))).toBe(isTalk)
  expect(isConversation(order('a', { lastTransition }, { lastMessageAt: new Date(0) }))).toBe(true)
})

test('who has waited longest for an answer comes first, and each side has its own marks', () => {
  const unread = { metadata: { messageNotRodeByCustomer: true } }
  const all = [order('a'), order('b', unread), order('c'), order('d', unread)]
  const shown = (role: 'customer' | 'provider') => inOrderOfWaiting(all, role).map(({ _id }) => _id)
  expect(shown('customer')).toEqual(['d', 'b', 'a', 'c'])
  expect(shown('provider')).toEqual(['a', 'b', 'c', 'd'])
})
