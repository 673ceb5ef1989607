import { expect, test } from 'vitest'
import { changesOf, type ListingValues } from './listingValues.ts'

const hoya: ListingValues = {
  title: 'Hoya 🌱',
  description: 'Lush',
  price: { amount: 2000, currency: 'USD' },
  publicData: { genus: 'hoya', species: 'kerrii', rooted: undefined, shippingPackage: { length: '9' } as never },
  privateData: { formId: 'f1' },
}

test.each<[string, ListingValues, ListingValues | undefined]>([
  ['nothing', structuredClone(hoya), undefined],
  ['a text that was emptied', { ...hoya, description: '' }, { description: '' }],
  ['fields that are left alone', { ...hoya, price: undefined, privateData: undefined }, undefined],
  [
    'a key that went and one that came',
    { ...hoya, publicData: { ...hoya.publicData, species: undefined, rooted: 'no' } },
    { publicData: { species: null, rooted: 'no' } } as never,
  ],
])('of a listing is sent only what changed: %s', (_, now, changes) => expect(changesOf(hoya, now)).toEqual(changes))
