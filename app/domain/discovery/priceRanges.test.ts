/*
 * Checks the choice of a ready-made price range and the round trip between prices and their places
 * on a logarithmic line.
 */
import { expect, test } from 'vitest'
import { allPrices, findPriceRange, type PriceRange, priceRanges, priceScale } from './priceRanges.ts'

// The first match wins: 999 to 999 fits two ranges and gets the earlier, from 1 to 999.
test.each<[PriceRange, PriceRange | undefined]>([
  [[1, 16_000], undefined],
  [[500, 2000], undefined],
  [
    [20, 40],
    [1, 50],
  ],
  [
    [1, 51],
    [1, 100],
  ],
  [
    [999, 999],
    [1, 999],
  ],
  [
    [999, 1000],
    [999, 16_000],
  ],
])('for %j the smallest ready-made range is %j', (value, range) => expect(findPriceRange(value)?.range).toEqual(range))

test.each<PriceRange>([allPrices, ...priceRanges.map(({ range }) => range)])(
  'on a line from %i to %i dollars every price has its place',
  (low, high) => {
    const { placeOf, priceAt } = priceScale([low, high])
    expect([placeOf(low), placeOf(high)]).toEqual([0, 1])
    // Rounding must bring back the very dollar, even where prices lie closest together.
    for (let price = low; price <= high; price++) expect(priceAt(placeOf(price))).toBe(price)
  },
)
