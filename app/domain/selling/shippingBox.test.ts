import { expect, test } from 'vitest'
import * as box from './shippingBox.ts'

const sized = (length: string, width: string, height: string, weight = '1') => ({ length, width, height, weight })

test.each([
  [sized('9', '8', '12'), 864, false],
  [sized('5', '173', '1'), 865, true],
  [sized('9.6', '9', '10'), 864, false],
  [sized('9.9', '9.9', '9.9'), 970, true],
  [sized('12', '', '12'), NaN, false],
  [{ length: '12' }, NaN, false],
  [undefined, NaN, false],
])('%j has %d cubic inches; large: %s', (shippingPackage, volume, isLarge) => {
  expect(box.computeCubicInches({ shippingPackage })).toBe(volume)
  expect(box.isLargeBox(volume)).toBe(isLarge)
})

test('a package is a standard box only when all of it agrees', () => {
  const typed = box.serializeShippingPackage({ weight: 1, height: 4, length: 4, width: 4 })
  expect(box.guessShippingBoxSize(typed)).toBe('small')
  expect(box.guessShippingBoxSize({ ...typed, weight: '2' })).toBeUndefined()
  expect(box.guessShippingBoxSize(undefined)).toBeUndefined()
})

test.each([
  [undefined, 45],
  ['freePlan', 45],
  ['starterPlan', 35.99],
  ['internationalSellerPlan', 35.99],
  ['premiumPlan', 29.99],
  ['another', undefined],
])('with the plan %s a box ships for %s', (membershipPlanId, amount) =>
  expect(box.getOneDayUPSAmount({ myUser: { privateData: { membershipPlanId } } })).toBe(amount),
)
