import { MAX_PRICE_FILTER, MIN_PRICE_FILTER } from './searchQuery.ts'

/** In dollars, both ends included. */
export type PriceRange = readonly [low: number, high: number]

export const allPrices: PriceRange = [MIN_PRICE_FILTER, MAX_PRICE_FILTER]

/** The highest price that can be chosen stands for all above it, too. */
export const priceInWords = (price: number, unit: string) => `${price}${price === MAX_PRICE_FILTER ? '+' : ''} ${unit}`

/** What the price filter offers ready made. */
export const priceRanges = [
  { range: [MIN_PRICE_FILTER, 50], label: 'screen:listing:PriceRanges:range0' },
  { range: [MIN_PRICE_FILTER, 100], label: 'screen:listing:PriceRanges:range1' },
  { range: [MIN_PRICE_FILTER, 200], label: 'screen:listing:PriceRanges:range2' },
  { range: [MIN_PRICE_FILTER, 500], label: 'screen:listing:PriceRanges:range3' },
  { range: [MIN_PRICE_FILTER, 999], label: 'screen:listing:PriceRanges:range4' },
  { range: [999, MAX_PRICE_FILTER], label: 'screen:listing:PriceRanges:range5' },
] as const satisfies readonly { range: PriceRange; label: string }[]

/** The first that holds both prices; there is none for most ranges that end above 999. */
export const findPriceRange = ([low, high]: PriceRange) =>
  priceRanges.find(({ range: [from, to] }) => from <= low && high <= to)

/** Among cheap plants a dollar counts for more than among dear ones, and gets more room. */
const evenness = 100

/** Where prices stand on a line between two of them. */
export const priceScale = ([low, high]: PriceRange) => {
  const start = low + evenness
  const growth = Math.log((high + evenness) / start)
  return {
    /** From 0 to 1. */
    placeOf: (price: number) => Math.log((price + evenness) / start) / growth,
    priceAt: (place: number) => Math.round(start * Math.exp(place * growth) - evenness),
  }
}
