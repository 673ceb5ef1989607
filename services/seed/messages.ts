import { namedId } from '../ids.ts'
import type { Order } from '../records.ts'
import type { PutOrder } from './put.ts'

const talks = [
  ['Hi! How tall is it with its pot?', 'Hello! 14 inches, and the next leaf is on its way.'],
  ['Could you add a heat pack? It is cold here.', 'Of course, I pack one with every plant in winter.'],
  ['Does it come in its pot?', 'It does, with damp moss around the roots.'],
  ['Is the plant in the photos the one that I get?', 'Yes, the very same. I took them last week.'],
] as const

/** Orders whose sides have said more than most. */
const longTalks: Readonly<Record<string, readonly string[]>> = {
  'order-photo': [
    'Hi! Could you show me the plant before you pack it?',
    'Of course, this is from today.\n\nhttp://localhost/services/media/plants/monstera/standleyana-today.png',
    'Lovely! Text me at _contact_mask_ when it is on its way.',
    `I will write here. This one would look good beside it: http://localhost/l/${namedId('listings', 'monstera-aurea')}`,
  ],
}

/** Buyer and seller of every order have exchanged a word after its first step. */
export const messageSeeds = (orders: readonly Order[]): PutOrder[] =>
  orders.flatMap(({ id, name = '', customerId, providerId, transitions }, place) =>
    (longTalks[name] ?? talks[place % talks.length]!).map((content, turn) => ({
      kind: 'message',
      id: namedId('messages', `${id} ${turn + 1}`),
      values: {
        order: id,
        sender: turn % 2 ? providerId : customerId,
        content,
        createdAt: new Date(Date.parse(transitions[0]!.createdAt) + (1 + 20 * turn) * 60_000).toISOString(),
      },
    })),
  )
