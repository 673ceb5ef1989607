import { expect, test } from 'vitest'
import type { Resource } from '../resources.ts'
import { getBookingMapped } from './orderRecord.ts'

const ref = (type: string, id: string) => ({ type, id })

test.each<[string | undefined, ...(readonly [sender: string, content: string])[]]>([
  ['Is it rooted?', ['buyer', 'Is it rooted?'], ['seller', 'It is.']],
  ['Is it rooted?', ['seller', ' '], ['buyer', 'Is it rooted?']],
  [undefined, ['seller', 'I ship tomorrow.'], ['buyer', 'Thank you!']],
  [undefined],
])('what the buyer wrote first is “%s”', (first, ...messages) => {
  const order: Resource<'transaction'> = {
    ...ref('transaction', 'order'),
    relationships: {
      customer: { data: ref('user', 'buyer') },
      messages: { data: messages.map((_, place) => ref('message', `${place}`)) },
    },
  }
  const message = Object.fromEntries(
    messages.map(([sender, content], place) => [`${place}`, { id: `${place}`, content, relationships: { sender } }]),
  )
  expect(getBookingMapped(order, { message }).customerPresentationMessage).toBe(first)
})
