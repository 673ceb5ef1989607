import { expect, test } from 'vitest'
import { joinMessages, joinNewest } from './joinMessages.ts'

/** Sent one after another: "cba" is a conversation with c as its newest message. */
const said = (ids: string) =>
  [...ids].map(_id => ({ _id, text: _id, createdAt: new Date(_id.charCodeAt(0)), user: { _id: 'u1' } }))
const ids = (conversation: ReturnType<typeof joinMessages>) => conversation.map(({ _id }) => _id).join('')

test.each([
  ['', 'cba', 'cba'],
  ['cb', 'edc', 'edcb'],
  ['edc', 'dcb', 'edcb'],
  // It does not reach back to what is known: what lies between would be missing.
  ['cba', 'hgf', 'hgf'],
  ['hgf', 'cba', 'hgf'],
])('to “%s” comes the newest page “%s”', (now, page, joined) => {
  expect(ids(joinNewest(said(now), said(page)))).toBe(joined)
})

test('what is known already changes nothing', () => {
  const now = said('dcba')
  expect(joinNewest(now, said('dcb'))).toBe(now)
  expect(joinMessages(now, said('ba'))).toBe(now)
})
