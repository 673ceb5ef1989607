import type { Money } from '../money.ts'
import {
  LINE_ITEM_CUSTOMER_COMMISSION,
  LINE_ITEM_DISCOUNT,
  LINE_ITEM_EXTRA_UNITS,
  LINE_ITEM_PROVIDER_COMMISSION,
  LINE_ITEM_SHIPPING_FEE,
  LINE_ITEM_UNITS,
  type LineItem,
  quantityOf,
} from '../records/lineItems.ts'
import type { OrderLike } from '../records/records.ts'
import {
  txHasBeenDelivered,
  txIsAuctionExpired,
  txIsCancelled,
  txIsPaymentExpired,
  type TxRole,
} from './orderProcess.ts'

/** Labels are keys of texts, or texts from the data. */
export interface PriceRow {
  readonly label: string
  readonly discountLabel?: string
  /** Only where there are several. */
  readonly quantity?: number
  readonly amount: Money
}

export type PriceBreakdown =
  | { readonly rows: readonly PriceRow[]; readonly total: PriceRow }
  /** The lines contradict each other: nothing of them may be shown. */
  | { readonly fault: string; readonly note?: string }

const totalLabel = (order: OrderLike | null | undefined, role: TxRole, isOldOffer: boolean) => {
  if (role === 'customer') return 'screen:booking:BookingBreakdownTotal'
  if (txHasBeenDelivered(order)) return 'screen:booking:BookingBreakdownProviderTotalDelivered'
  if (txIsCancelled(order)) return 'screen:booking:BookingBreakdownProviderTotalCanceled'
  if (isOldOffer || txIsPaymentExpired(order) || txIsAuctionExpired(order))
    return 'screen:booking:BookingBreakdownProviderTotalExpired'
  return 'screen:booking:BookingBreakdownProviderTotalDefault'
}

const counted = (label: string, line: LineItem): PriceRow => {
  const quantity = quantityOf(line)
  return { label, amount: line.lineTotal, ...(quantity > 1 && { quantity }) }
}

/** What one side of an order sees of its price, line by line. Nothing while there is no price. */
export function priceBreakdown(
  order: OrderLike | null | undefined,
  role: TxRole,
  listingTitle: string,
  isOldOffer = false,
): PriceBreakdown | undefined {
  const isBuyer = role === 'customer'
  const { lineItems: told, payinTotal, payoutTotal } = order?.attributes ?? {}
  // A line that does not say what it is for is none.
  const lineItems = told?.filter(({ code, includeFor }) => code && includeFor)
  const total = isBuyer ? payinTotal : payoutTotal
  if (!lineItems || !total) return undefined

  const regular = lineItems.filter(({ reversal }) => !reversal)
  const units = regular.find(({ code }) => code === LINE_ITEM_UNITS)
  if (!units) return { fault: `LineItemUnitPrice: lineItem (${LINE_ITEM_UNITS}) missing` }

  const feeCode = isBuyer ? LINE_ITEM_CUSTOMER_COMMISSION : LINE_ITEM_PROVIDER_COMMISSION
  const fee = regular.find(({ code }) => code === feeCode)
  const { amount = Number.NaN, currency }: Partial<Money> = fee?.lineTotal ?? {}
  if (isBuyer ? fee && !(amount >= 0) : !currency || !(amount <= 0))
    return {
      fault: `Commission should be present and the value should be zero or ${isBuyer ? 'positive' : 'negative'}`,
      note: `invalid commission line item: ${JSON.stringify(fee)}`,
    }

  const extras = lineItems.filter(({ code }) => code.includes(LINE_ITEM_EXTRA_UNITS))
  const discount = regular.find(({ code }) => isBuyer && code.startsWith(LINE_ITEM_DISCOUNT))
  const refund = lineItems.find(({ code, reversal }) => code === feeCode && reversal)
  const shipping = regular.find(({ code }) => code === LINE_ITEM_SHIPPING_FEE)
  // Fees and extra plants come back in rows of their own.
  const back = lineItems.filter(
    ({ code, reversal, includeFor }) =>
      reversal && includeFor.includes(role) && [units, discount, shipping].some(line => line?.code === code),
  )
  const rows = [
    quantityOf(units) > 0 && counted(listingTitle, units),
    ...extras.map(line => counted(line.code.split('::')[1] ?? '', line)),
    discount && {
      label: 'screen:booking:BookingBreakdownDiscount',
      discountLabel: discount.code.slice(LINE_ITEM_DISCOUNT.length),
      amount: discount.lineTotal,
    },
    fee && { label: 'screen:booking:BookingBreakdownCommission', amount: fee.lineTotal },
    refund && {
      label: `screen:booking:BookingBreakdownRefund${isBuyer ? 'Customer' : 'Provider'}Fee`,
      amount: refund.lineTotal,
    },
    shipping?.includeFor.includes(role) && quantityOf(shipping) > 0 && counted('screen:booking:ShippingFee', shipping),
    back.length > 0 && {
      label: 'screen:booking:BookingBreakdownRefund',
      amount: { ...total, amount: back.reduce((sum, { lineTotal }) => sum + lineTotal.amount, 0) },
    },
  ]
  return { rows: rows.filter(row => !!row), total: { label: totalLabel(order, role, isOldOffer), amount: total } }
}
