/*
 * Follows prices and options between the filters sheet and the marketplace query. Choices are in
 * whole dollars, queries in cents with the upper end left out, so both directions of the
 * conversion are covered. The remaining cases settle who wins when a search and the choices name
 * the same field.
 */
import { expect, test } from 'vitest'
import { findSortOption } from '../listings/filters.ts'
import { choicesBeside, choicesWithin, defaultChoices, getSearchQuery } from './searchQuery.ts'

const trending = findSortOption('trending')
const auctions = findSortOption('auctions')

// From 20 to 50 dollars becomes `2000,5001`: one cent is added so that 50 itself is still found.
// An end at its limit, 1 or 16000, is left blank, and the option ticked last is listed first.
test.each([
  ['what people read of a search', [{ pub_genus: 'hoyas', displayValues: {}, date: 'today' }], { pub_genus: 'hoyas' }],
  [
    'ticked options, together and in place of the search',
    [{ pub_genus: 'hoyas' }, { 'pub_genus:monstera': true, 'pub_genus:piper': true, 'pub_ownShipping:true': true }],
    { pub_genus: 'piper,monstera', pub_ownShipping: 'true' },
  ],
  ['prices in cents, both ends included', [{}, { pub_currentAmount: [20, 50] }], { pub_currentAmount: '2000,5001' }],
  ['all prices, where none are chosen', [{}, defaultChoices], {}],
  ['cheap plants, down to the cheapest', [{}, { pub_currentAmount: [1, 50] }], { pub_currentAmount: ',5001' }],
  ['dear plants, up to the dearest', [{}, { pub_currentAmount: [999, 16_000] }], { pub_currentAmount: '99900,' }],
  [
    'chosen prices in place of those of the search',
    [{ price: '1,10000' }, { pub_currentAmount: [5, 500] }],
    { pub_currentAmount: '500,50001' },
  ],
  ['only auctions, which alone can end soon', [{}, {}, auctions], { sort: auctions, pub_type: 'auction' }],
  ['sales that end soon, as asked', [{ pub_type: 'sell' }, {}, auctions], { sort: auctions, pub_type: 'sell' }],
] as [string, Parameters<typeof getSearchQuery>, object][])('asks for %s', (_, given, asked) => {
  const always = { sort: trending, pub_type: 'sell,auction', minStock: 0, pub_isPrivate: false }
  // `toEqual` passes over undefined keys, so a cleared `price` or a fully open range need not be
  // listed.
  expect(getSearchQuery(...given)).toEqual({ ...always, ...asked })
})

test('a new search overrules what was chosen before on the same fields', () => {
  const chosen = { ...defaultChoices, 'pub_type:sell': true, 'pub_rooted:no': true }
  expect(choicesBeside({ pub_type: 'auction', sort: auctions }, chosen)).toEqual({
    pub_currentAmount: [1, 16_000],
    'pub_rooted:no': true,
  })
  // Both price fields count as one, so naming either drops the chosen range.
  expect(choicesBeside({ price: '1,10000' }, chosen)).not.toHaveProperty('pub_currentAmount')
})

// Cents are rounded inwards: `999,10001` gives 10 to 100. A missing or unreadable end falls back
// to its limit, and one beyond it is clamped.
test.each([
  [
    { price: '1,10000', sort: auctions },
    { pub_currentAmount: [1, 100], sort: auctions },
  ],
  [{ pub_currentAmount: '999,10001' }, { pub_currentAmount: [10, 100] }],
  [{ price: '2000,' }, { pub_currentAmount: [20, 16_000] }],
  [{ price: 'cheap,9999999999' }, { pub_currentAmount: [1, 16_000] }],
  [{ pub_genus: 'hoyas' }, {}],
])('%j is shown among the filters', (search, choices) => expect(choicesWithin(search)).toEqual(choices))
