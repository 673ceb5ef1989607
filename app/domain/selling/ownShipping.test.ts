/*
 * Checks getDoesSellerShip by the seller's choice, the country of origin and the destination.
 */
import { expect, test } from 'vitest'
import { getDoesSellerShip } from './ownShipping.ts'

// 'US' against 'us' shows that case is ignored; an unknown origin counts as abroad.
test.each([
  ['within the country', true, 'US', 'us', true],
  ['from here to another country', true, 'US', 'CA', false],
  ['from abroad to here', true, 'CA', 'US', true],
  ['from nobody knows where', true, undefined, 'US', true],
  ['with our carriers', false, 'CA', 'CA', false],
])('a plant goes %s: by its seller if %s', (_, ownShipping, country, to, does) =>
  expect(getDoesSellerShip({ ownShipping, location: { country } }, to)).toBe(does),
)
