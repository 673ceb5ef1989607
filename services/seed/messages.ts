import { namedId } from '../ids.ts'
import type { Order } from '../records.ts'
import type { PutOrder } from './put.ts'

const talks = [
  ['Hi! How tall is it with its pot?', 'Hello! 14 inches, and the next leaf is on its way.'],
  ['Could you add a heat pack? It is cold here.', 'Of course, I pack one with every plant in winter.'],
  ['Does it come in its pot?', 'It does, with damp moss around the roots.'],
  ['Is the plant in the photos the one that I get?', 'Yes, the very same. I took them last week.'],
] as const

/** Buyer and seller of every order have exchanged a word after its first step. */
export const messageSeeds = (orders: readonly Order[]): PutOrder[] =>
  orders.flatMap(({ id, customerId, providerId, transitions }, place) =>
    talks[place % talks.length]!.map((content, turn) => ({
      kind: 'message',
      id: namedId('messages', `${id} ${turn + 1}`),
      values: {
        order: id,
        sender: turn ? providerId : customerId,
        content,
        createdAt: new Date(Date.parse(transitions[0]!.createdAt) + (1 + 20 * turn) * 60_000).toISOString(),
      },
    })),
  )
