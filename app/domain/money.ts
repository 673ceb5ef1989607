export interface Money {
  /** Whole cents. */
  readonly amount: number
  /** ISO 4217, "USD" everywhere so far. */
  readonly currency: string
}

export const usd = (amount: number): Money => ({ amount, currency: 'USD' })

/** Something sold along with a listing. */
export interface ExtraPrice {
  readonly price?: Money
  readonly quantity?: number
}

/** Cents to dollars. Without an amount it is not a number, so that every comparison with it fails. */
export const getMoney = (cents: number | null | undefined) => Math.round(cents ?? NaN) / 100

/** Dollars to cents; nothing stays nothing. */
export function getMoneyToCents(units: number): number
export function getMoneyToCents(units: number | null | undefined): number | null | undefined
export function getMoneyToCents(units: number | null | undefined) {
  return units ? Math.round(units * 100) : units
}

/** With what else is sold along: each line times its quantity. Not a number where one of them lacks its price. */
export const getTotalAmountWithExtraListings = (amount: number, extraListings: readonly ExtraPrice[] = []) =>
  extraListings.reduce((sum, { price, quantity = 1 }) => sum + (price?.amount ?? NaN) * quantity, amount)

/** Minor units in one unit of a currency. */
export const unitDivisor = (_currency?: string) => 100

export const convertMoneyToNumber = ({ amount, currency }: Money) => amount / unitDivisor(currency)

export const convertUnitToSubUnit = (units: number, divisor: number) => Math.round(units * divisor)

/**
 * "1,234.50", with a leading "-" below zero. Nothing without an amount. Without fractions it is "1,234", but only where
 * there are none: nobody shall pay more than they read.
 */
export const formatMoneyWithoutCurrency = (money: Partial<Money> | null | undefined, noFractions = false) => {
  if (typeof money?.amount !== 'number' || Number.isNaN(money.amount)) return ''
  const cents = Math.round(Math.abs(money.amount))
  const units = String(Math.floor(cents / 100)).replace(/\B(?=(\d{3})+$)/g, ',')
  const shown = noFractions && cents % 100 === 0 ? units : `${units}.${String(cents % 100).padStart(2, '0')}`
  return money.amount < 0 && /[1-9]/.test(shown) ? `-${shown}` : shown
}

/** "$1,234.50". Fractions of a cent, which percentages leave, are rounded here and nowhere else. */
export const formatMoney = (money: Partial<Money> | null | undefined, noFractions = false) => {
  const shown = formatMoneyWithoutCurrency(money, noFractions)
  const sign = !money?.currency || money.currency === 'USD' ? '$' : `${money.currency} `
  return shown && shown.replace(/^-?/, minus => minus + sign)
}

/** "$1,234" from dollars, as bids are counted. */
export const formatDollars = (dollars: number) => formatMoney(usd(getMoneyToCents(dollars)), true)

const grouped = /^\d{1,3}(,\d{3})+(\.\d*)?$/
const plain = /^(\d+([.,]\d{0,2})?|[.,]\d{1,2})$/
/** More decimals than cents; but nobody writes a last 0 there, unless "1.500" is to be fifteen hundred. */
const precise = /^\d*\.\d{2,}[1-9]$/

/**
 * The cents of an amount as somebody types it. Not a number where it can be read in two ways: nobody must pay a hundred
 * times what they meant.
 */
export function readCents(typed = '', forms = [grouped, plain, precise]) {
  const text = typed.trim()
  const number = grouped.test(text) ? text.replaceAll(',', '') : text.replace(',', '.')
  const isRead = forms.some(form => form.test(text))
  // Moving the point is exact, multiplying is not.
  return isRead ? Math.round(Number(`${number}e2`)) : NaN
}

/** The whole dollars of such an amount. */
export const readDollars = (typed?: string) => Math.floor(readCents(typed, [grouped, plain]) / 100)
