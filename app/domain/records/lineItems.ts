import type { Money } from '../money.ts'
import type { TxRole } from '../orders/orderProcess.ts'
import type { OrderLike } from './records.ts'

/** One line of an order's price. */
export interface LineItem {
  /** One of the codes below, some of them followed by a label. */
  readonly code: string
  /** The sides that the line belongs to. */
  readonly includeFor: readonly TxRole[]
  readonly unitPrice: Money
  readonly quantity: number | { readonly _sdkType: 'BigDecimal'; readonly value: string }
  readonly lineTotal: Money
  /** It takes back a line of the same code. */
  readonly reversal: boolean
}

/** What an order will cost and bring in, as the web backend works it out. */
export interface PricePreview {
  readonly lineItems?: readonly LineItem[]
  readonly payinTotal?: Money
  readonly payoutTotal?: Money
}

export const LINE_ITEM_UNITS = 'line-item/units'
/** "::" and the name of what was sold along with the listing follow. */
export const LINE_ITEM_EXTRA_UNITS = 'line-item/extra-units'
/** The name of the discount follows. */
export const LINE_ITEM_DISCOUNT = 'line-item/coupon-discount-'
export const LINE_ITEM_SHIPPING_FEE = 'line-item/shipping-fee'
export const LINE_ITEM_CUSTOMER_COMMISSION = 'line-item/customer-commission'
export const LINE_ITEM_PROVIDER_COMMISSION = 'line-item/provider-commission'

/** How many plants an order is for, if it has a price. */
export const unitsIn = (order?: OrderLike) => {
  const units = order?.attributes?.lineItems?.find(({ code }) => code === LINE_ITEM_UNITS)
  return units && quantityOf(units)
}
/** The same; a question counts as one for a single plant. */
export const unitsOf = (order?: OrderLike) => unitsIn(order) ?? 1

/** What its plants cost, whatever their listing says by now. An invoice may be for several kinds. */
export function plantsPriceIn(order?: OrderLike): Money | undefined {
  const lines = order?.attributes?.lineItems ?? []
  const plants = lines.filter(
    ({ code, reversal }) => !reversal && (code === LINE_ITEM_UNITS || code.startsWith(LINE_ITEM_EXTRA_UNITS)),
  )
  return plants[0] && { ...plants[0].lineTotal, amount: plants.reduce((sum, line) => sum + line.lineTotal.amount, 0) }
}

/** What its buyer pays for the parcel, in cents. */
export const shippingPaidFor = (order?: OrderLike) =>
  order?.attributes?.lineItems?.find(
    ({ code, includeFor, reversal }) => code === LINE_ITEM_SHIPPING_FEE && includeFor.includes('customer') && !reversal,
  )?.lineTotal.amount ?? 0

export const quantityOf = ({ quantity }: LineItem) => Number(typeof quantity === 'object' ? quantity.value : quantity)
