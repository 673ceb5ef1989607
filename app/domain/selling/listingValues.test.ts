/*
 * Pins down which keys changesOf sends when a form's values are compared with what it found and
 * with earlier attempts that got no answer.
 */
import { expect, test } from 'vitest'
import { changesOf, type ListingValues } from './listingValues.ts'

/**
 * The undefined `rooted` counts as null when compared, so a state that lacks the key equals one
 * that has it as null.
 */
const hoya: ListingValues = {
  title: 'Hoya 🌱',
  description: 'Lush',
  price: { amount: 2000, currency: 'USD' },
  publicData: { genus: 'hoya', species: 'kerrii', rooted: undefined, shippingPackage: { length: '9' } as never },
  privateData: { formId: 'f1' },
}

test.each<[string, ListingValues, ListingValues]>([
  ['nothing', structuredClone(hoya), {}],
  ['a text that was emptied', { ...hoya, description: '' }, { description: '' }],
  ['fields that are left alone', { ...hoya, price: undefined, privateData: undefined }, {}],
  [
    'a key that went and one that came',
    { ...hoya, publicData: { ...hoya.publicData, species: undefined, rooted: 'no' } },
    { publicData: { species: null, rooted: 'no' } } as never,
  ],
])('of a listing is sent only what changed: %s', (_, now, changes) => expect(changesOf(hoya, now)).toEqual(changes))

test('what is typed back is sent all the same, if an attempt without an answer has sent something else', () => {
  const attempts = [{ price: { amount: 1500, currency: 'USD' } }, { publicData: { rooted: 'yes' } }]
  // 1500 differs from 2000 and 'yes' from the undefined `rooted`, so both keys are sent, the
  // latter as null.
  expect(changesOf(hoya, hoya, attempts)).toEqual({ price: hoya.price, publicData: { rooted: null } })
})
