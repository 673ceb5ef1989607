import type { ShippingRate } from '../buying/shippingRates.ts'
import { getMoneyToCents } from '../money.ts'
import type { SoldListing } from './soldListings.ts'

interface Facts {
  /** Cents. */
  readonly price: number
  readonly shippingSize?: string
  /** The host brings or sends it. */
  readonly ownShipping?: boolean
  /** The host pays the carrier. */
  readonly ownPlatformShipping?: boolean
  /** Which the buyer chose for the show. */
  readonly rate?: Pick<ShippingRate, 'amount'>
  /** What the buyer has in the show already. */
  readonly sold: readonly SoldListing[]
}

export interface LiveCost {
  /** Cents. */
  readonly shipping: number
  readonly total: number
  /** The price of the parcel, in dollars, whoever pays it. */
  readonly rateAmount: string
}

/** In dollars: for a plant that comes along with another. */
const along = 3
const isStandard = (size?: string) => size === 'small' || size === 'medium'

/** A plant that the host sent on their own account brings no other along. */
const isParcel = ({ shippingCost }: SoldListing) => shippingCost !== 0

/** What the way of somebody's plants has cost in a show, in cents: `extra` is what came on top of the first parcel. */
export function getShippingPaid(sold: readonly SoldListing[]) {
  const [first = 0, ...further] = sold.filter(isParcel).map(({ shippingCost = 0 }) => getMoneyToCents(shippingCost))
  const extra = further.reduce((sum, cost) => sum + cost, 0)
  return { extra, total: first + extra }
}

/** What a plant costs its buyer in a live show now; nothing before a rate is chosen. */
export function getLiveCost({ price, rate, sold, ...plant }: Facts): LiveCost | undefined {
  if (plant.ownShipping) return { shipping: 0, total: price, rateAmount: '0' }
  if (!rate) return undefined
  const isAlong = isStandard(plant.shippingSize) && sold.some(isParcel)
  const rateAmount = String(isAlong ? along : rate.amount)
  const shipping = plant.ownPlatformShipping ? 0 : getMoneyToCents(Number(rateAmount))
  return { shipping, total: price + shipping, rateAmount }
}
