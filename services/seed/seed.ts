/*
 * Empties the store and fills it again with seed records, all inside one `store.together` call.
 * The order of the steps matters: listings look up their users in the store through `userOf`, and
 * messages are built from the orders that are stored by then.
 */
import { namedId } from '../ids.ts'
import type { User } from '../records.ts'
import type { Services } from '../services.ts'
import { seedContent } from './content.ts'
import { listingSeeds } from './listings.ts'
import { messageSeeds } from './messages.ts'
import { orderSeeds } from './orders.ts'
import { type PutOrder, put } from './put.ts'
import { reviewSeeds } from './reviews.ts'
import { saleSeeds } from './sales.ts'
import { showSeeds } from './shows.ts'
import { userSeeds } from './users.ts'

export type SeedName = 'full' | 'people'

/** Fresh data: always the same records, their times counted from now. `people` leaves out all that is traded. */
export const seed = (services: Services, name: SeedName = 'full') => {
  const { store } = services
  const putAll = (orders: readonly PutOrder[]) => {
    for (const order of orders) put(services, order)
  }
  const userOf = (username: string): User => store.get('users', namedId('users', username))!

  store.together(() => {
    store.clear()
    seedContent(store)
    putAll(userSeeds())
    putAll(reviewSeeds())
    // Leaves the callback only; content, users and reviews are in the store by now.
    if (name === 'people') return
    putAll(listingSeeds(userOf))
    putAll(saleSeeds())
    putAll(showSeeds())
    putAll(orderSeeds())
    putAll(messageSeeds(store.all('orders')))
  })
}
