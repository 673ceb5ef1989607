import { expect, test } from 'vitest'
import { titleOf } from './titleOf.ts'

test.each([
  ['Hoya', { pub_genus: 'hoyas', displayValues: { searchIdToSaveInHistory: 'Hoya' } }],
  ['pink princess, Philodendron, Monstera', { keywords: 'pink princess', pub_genus: 'philodendron,monstera' }],
  ['Monstera, Hoyas', { pub_genus: ['monstera', 'hoyas'] }],
  ['Monstera, Thai Constellation', { pub_genus: 'monstera', pub_species: 'Thai Constellation' }],
  ['rowan, Auction, Variegated', { meta_sellerUsername: 'rowan', pub_type: 'auction', pub_variegation: 'yes' }],
  ['', { pub_type: 'sell', price: '1,10000', sort: 'createdAt' }],
])('a search is called "%s"', (title, search) => expect(titleOf(search)).toBe(title))
