import { mergeListings } from '../app/domain/listings/mergeListings.ts'
import type { Listing } from '../app/domain/records/records.ts'
import { runQuery } from '../app/store/query.ts'
import type { Figure } from './figure.ts'
import { expectStored, fullStore, held, listingAt, perCall, tableOf } from './fullStore.ts'

const { store, listings } = fullStore()
let turn = 0

/** The next 50 listings, each with a price that the store does not know yet. */
const nextAnswer = () => {
  turn += 1
  return Array.from({ length: 50 }, (_, place) => listingAt(turn * 50 + place, held + turn))
}

/** However many records an answer brings, they take one write. */
export const storeAnswer: Figure = {
  name: 'Store: an answer of 50 listings among 10,000',
  unit: 'ms',
  limit: 1.5,
  ours: async () => {
    let answer: Listing[] = []
    const taken = await perCall(() => {
      answer = nextAnswer()
      return store.dispatch(
        runQuery({
          call: async () => ({ status: 200, data: answer }),
          transform: (data: readonly Listing[]) => ({ listings: tableOf(data) }),
          update: { listings: mergeListings },
        }),
      )
    })
    expectStored(listings(), answer)
    return taken
  },
  reference: async () => {
    let answer: Listing[] = []
    let written = {}
    const taken = await perCall(() => {
      answer = nextAnswer()
      written = { ...listings(), ...tableOf(answer) }
    })
    expectStored(written, answer)
    return taken
  },
}
