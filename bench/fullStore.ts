import type { Listing } from '../app/domain/records/records.ts'
import { updateRecords } from '../app/store/entities.ts'
import { createAppStore } from '../app/store/store.ts'

export const held = 10_000

const idOf = (place: number) =>
  `5f0c${String(place).padStart(4, '0')}-3b1c-4a52-9a0e-${String(place).padStart(12, '7')}`

export const listingAt = (place: number, amount: number): Listing => {
  const _id = idOf(place % held)
  return {
    _id,
    id: { uuid: _id },
    title: 'Monstera deliciosa',
    amount,
    price: { amount, currency: 'USD' },
    publicData: { genus: 'Monstera', potSize: 4 },
    metadata: {},
    state: 'published',
    images: [{ imageId: _id, url: `/pictures/${_id}`, width: 400, height: 400 }],
    authorId: idOf(place % 100),
  }
}

export const tableOf = (listings: readonly Listing[]) =>
  Object.fromEntries(listings.map(listing => [listing._id, listing]))

/** The app's store, holding 10,000 listings. */
export function fullStore() {
  const store = createAppStore([], {}, error => {
    throw error
  })
  const listings = tableOf(Array.from({ length: held }, (_, place) => listingAt(place, place)))
  store.dispatch(updateRecords({ listings: () => listings }))
  return { store, listings: () => store.getState().entities.listings }
}

/** Milliseconds a call: a single one is too short for the clock. */
export async function perCall(work: () => unknown) {
  const calls = 30
  const begun = performance.now()
  for (let call = 0; call < calls; call++) await work()
  return (performance.now() - begun) / calls
}

/** A figure counts only when the work was done. */
export function expectStored(listings: Readonly<Record<string, Listing>>, news: readonly Listing[]) {
  const count = Object.keys(listings).length
  if (count !== held) throw new Error(`${count} listings in place of ${held}`)
  for (const { _id, amount } of news)
    if (listings[_id]?.amount !== amount) throw new Error(`Listing ${_id} did not take in its news`)
}
