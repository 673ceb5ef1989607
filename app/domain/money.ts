export interface Money {
  /** Whole cents. */
  readonly amount: number
  /** ISO 4217, "USD" everywhere so far. */
  readonly currency: string
}

/** Something sold along with a listing. */
export interface ExtraPrice {
  readonly price: Money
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

/** For display: an extra that is listed counts at least once. */
export const getTotalPriceWithExtraListings = (
  price: Money | null | undefined,
  extraListings: readonly ExtraPrice[] = [],
): Money => ({
  amount: extraListings.reduce((sum, extra) => sum + extra.price.amount * (extra.quantity || 1), price?.amount ?? 0),
  currency: price?.currency || 'USD',
})

/** For sums: an extra with quantity 0 costs nothing. */
export const getTotalAmountWithExtraListings = (amount: number, extraListings: readonly ExtraPrice[] = []) =>
  extraListings.reduce((sum, extra) => sum + extra.price.amount * (extra.quantity ?? 1), amount)
