import { expect, test } from 'vitest'
import { getSellerRating } from './sellerRating.ts'

test.each([
  [3, 14, '4.7'],
  [20, 87, '4.4'],
  [4, 20, '5.0'],
  [2, 10, undefined],
  [undefined, undefined, undefined],
])('%s reviews with %s stars in all average %s', (count, total, averageRating) =>
  expect(getSellerRating({ metadata: { starVouchNumberOfReviews: count, starVouchTotalRating: total } })).toStrictEqual(
    { numberOfComments: count ?? 0, averageRating },
  ),
)
