/*
 * Turns a sale and the fee settings into line items and two totals, what the buyer pays in and
 * what the seller gets out. `priceOf` settles the price of one unit, lets `commissions` split the
 * fees between the sides, and builds each amount as a line that names the sides it counts for.
 * `withTotals` then sums the lines for each side, so a charge reaches a total only through a line.
 */
import { getDomesticShippignFee } from '../../app/domain/buying/buyerFee.ts'
import type { Fees } from '../../app/domain/buying/fees.ts'
import { type ExtraPrice, getTotalAmountWithExtraListings, type Money } from '../../app/domain/money.ts'
import type { TxRole } from '../../app/domain/orders/orderProcess.ts'
import {
  LINE_ITEM_CUSTOMER_COMMISSION,
  LINE_ITEM_EXTRA_UNITS,
  LINE_ITEM_PROVIDER_COMMISSION,
  LINE_ITEM_SHIPPING_FEE,
  LINE_ITEM_UNITS,
  type LineItem,
} from '../../app/domain/records/lineItems.ts'
import type { ListingData } from '../../app/domain/records/listingData.ts'
import type { Listing } from '../records.ts'

export interface Sale {
  readonly listing: Pick<Listing, 'price' | 'publicData'>
  readonly quantity: number
  /** What the two sides agreed on, in place of the listing's own price; in cents, like all amounts here. */
  readonly offer?: number
  /** The bid that won, whatever has become of the listing since. */
  readonly bid?: number
  readonly shipping?: number
  readonly isLive?: boolean
  readonly isBuyerAbroad?: boolean
}

const money = (amount: number): Money => ({ amount, currency: 'USD' })

/** What buyer and seller owe the marketplace for a sale at a price each, and at a price for all. */
const commissions = ({ listing, quantity, ...sale }: Sale, price: number, total: number, fees: Fees) => {
  const { type, isQuickSell, hasFullFeesForSeller } = listing.publicData as ListingData
  // Rounds to whole cents. An undefined `initialFee`, as with a missing live fee, falls back to
  // the general one.
  const feeOn = (amount: number, initialFee = fees.initialFee) =>
    Math.round(getDomesticShippignFee({ ...fees, initialFee }, money(amount)))

  // Comes first, so a live sale ignores the quick-sell and full-fee flags. The fee is taken on the
  // price of one unit, whatever the quantity.
  if (sale.isLive) return { buyer: 0, seller: feeOn(price, fees.providerLiveFee) }
  if (isQuickSell && hasFullFeesForSeller)
    return { buyer: 0, seller: Math.round((total * (fees.providerOnlyFrondnoteFee ?? 0)) / 100) }
  if (isQuickSell) {
    const fee = feeOn(total, fees.providerFrondnoteFee)
    return { buyer: fee, seller: fee }
  }
  // An offer made after an auction skips this branch, so the buyer pays the usual fee on it and
  // the seller none.
  if ((type === 'auction' || sale.bid !== undefined) && sale.offer === undefined)
    return { buyer: 0, seller: feeOn(price) }
  // The fee is rounded for one unit and then multiplied: where one plant at 5000 costs 500, three
  // cost 1500.
  const fee = feeOn(price) * quantity
  if (hasFullFeesForSeller) return { buyer: 0, seller: fee }
  return { buyer: sale.isBuyerAbroad ? 0 : fee, seller: 0 }
}

export const line = (code: string, includeFor: LineItem['includeFor'], unitPrice: number, quantity = 1): LineItem => ({
  code,
  includeFor,
  unitPrice: money(unitPrice),
  quantity,
  lineTotal: money(unitPrice * quantity),
  reversal: false,
})

export interface Price {
  readonly lineItems: readonly LineItem[]
  readonly payinTotal: Money
  readonly payoutTotal: Money
}

export const withTotals = (lineItems: readonly LineItem[]): Price => {
  const totalOf = (side: TxRole) =>
    money(lineItems.filter(one => one.includeFor.includes(side)).reduce((sum, one) => sum + one.lineTotal.amount, 0))
  return { lineItems, payinTotal: totalOf('customer'), payoutTotal: totalOf('provider') }
}

/** All that a sale costs its buyer and brings its seller, line by line. */
export const priceOf = (sale: Sale, fees: Fees): Price => {
  const { listing, quantity, offer, bid, shipping = 0 } = sale
  const { currentAmount, isQuickSell, ownPlatformShipping, extraListings } = listing.publicData as ListingData
  // Extra listings count for quick sells only; elsewhere they add neither lines nor fees.
  const extras = ((isQuickSell && extraListings) || []) as readonly (Required<ExtraPrice> & { title: string })[]
  // `??` lets a price of 0 stand, and only an absent value passes on to the next source: an
  // auction at 6100 beats the listing's own 2000.
  const price = offer ?? bid ?? currentAmount ?? listing.price?.amount ?? 0
  const { buyer, seller } = commissions(sale, price, getTotalAmountWithExtraListings(price * quantity, extras), fees)

  const lineItems = [
    line(LINE_ITEM_UNITS, ['customer', 'provider'], price, quantity),
    ...extras.map(({ title, price: { amount }, quantity: count }) =>
      line(`${LINE_ITEM_EXTRA_UNITS}::${title}`, ['customer', 'provider'], amount, count),
    ),
    ...(buyer ? [line(LINE_ITEM_CUSTOMER_COMMISSION, ['customer'], buyer)] : []),
    // Always there, since the seller's breakdown wants one.
    line(LINE_ITEM_PROVIDER_COMMISSION, ['provider'], 0 - seller),
  ]
  // Shipping of 0 adds no line. Where the seller bears it, it comes off the payout: 5000 - 1250 =
  // 3750.
  if (shipping)
    lineItems.push(
      ownPlatformShipping
        ? line(LINE_ITEM_SHIPPING_FEE, ['provider'], -shipping)
        : line(LINE_ITEM_SHIPPING_FEE, ['customer'], shipping),
    )
  return withTotals(lineItems)
}
