import { mergeListings } from '../app/domain/listings/mergeListings.ts'
import type { Listing } from '../app/domain/records/records.ts'
import { updateRecords } from '../app/store/entities.ts'
import type { Figure } from './figure.ts'
import { expectStored, fullStore, held, listingAt, perCall } from './fullStore.ts'

const { store, listings } = fullStore()
let turn = 0

/** A write may cost little more than the copy of the table that it cannot do without. */
export const updateOne: Figure = {
  name: 'Store: update 1 of 10,000 listings',
  unit: 'ms',
  limit: 1.5,
  ours: async () => {
    let news: Listing
    const taken = await perCall(() => {
      turn += 1
      news = listingAt(turn * 37, held + turn)
      store.dispatch(updateRecords({ listings: now => mergeListings(now, { [news._id]: news }) }))
    })
    expectStored(listings(), [news!])
    return taken
  },
  reference: async () => {
    let copy = {}
    const taken = await perCall(() => {
      copy = { ...listings() }
    })
    expectStored(copy, [])
    return taken
  },
}
