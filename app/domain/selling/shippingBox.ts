import equal from 'fast-deep-equal'
import type { ShippingPackage } from '../records/listingData.ts'
import type { Entities } from '../records/records.ts'
import { MEMBERSHIP_FREE, MEMBERSHIP_INTL, MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED } from '../users/membership.ts'

const cube = (id: string, label: string, side: string) => ({
  id,
  label,
  dimension: { height: side, length: side, weight: '1', width: side },
})

/** The boxes that sellers can choose without measuring. */
export const shippingSizeOptions = [
  cube('small', 'Small', '4'),
  cube('medium', 'Medium', '8'),
  cube('large', 'Large', '12'),
  cube('xlarge', 'Extra Large', '14'),
]

/** The standard box that a package is, or none. */
export const guessShippingBoxSize = (box?: Partial<ShippingPackage>) =>
  shippingSizeOptions.find(({ dimension }) => equal(dimension, box))?.id

type Sizes = { readonly [Side in keyof ShippingPackage]?: string | number }

/** The volume in whole cubic inches; not a number while a side is missing. */
export function computeCubicInches({ shippingPackage = {} }: { readonly shippingPackage?: Sizes }) {
  const { length, width, height } = shippingPackage
  return Math.round([length, width, height].reduce<number>((volume, side) => volume * parseFloat(String(side)), 1))
}

/** Too large for the flat rate. */
export const isLargeBox = (cubicInches: number) => cubicInches > 864

/** Sizes as a listing keeps them. */
export const serializeShippingPackage = (sizes: {
  readonly [Side in keyof ShippingPackage]?: number
}): Partial<ShippingPackage> =>
  Object.fromEntries(Object.entries(sizes).map(([side, size]) => [side, size?.toString()]))

const oneDayUPSAmounts: Readonly<Record<string, number>> = {
  [MEMBERSHIP_FREE]: 45,
  [MEMBERSHIP_STARTER]: 35.99,
  [MEMBERSHIP_INTL]: 35.99,
  [MEMBERSHIP_VERIFIED]: 29.99,
}

/** What one-day shipping of a box costs the signed-in seller's buyers, in dollars. */
export const getOneDayUPSAmount = ({ myUser }: Pick<Entities, 'myUser'>) =>
  oneDayUPSAmounts[myUser.privateData?.membershipPlanId ?? MEMBERSHIP_FREE]
