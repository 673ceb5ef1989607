import type { ListingNews } from '../listings/mergeListings.ts'
import type { StockUpdate } from './listingWrite.ts'

export const stockFlags = (total: number) => ({ hasStock: total > 0, hasStockInt: Math.min(total, 1) })

interface Written {
  /** What the form wrote last. */
  readonly stock?: number
  /** That attempt has not come to its end. */
  readonly isOpen: boolean
}

/**
 * What is to be written of the stock, and over which number. Buyers and other devices change that of a published listing:
 * a form writes over the number that it knew, or over its own. Nobody can have bought of a draft.
 */
export function stockStep(
  { oldTotal, newTotal }: StockUpdate,
  { state, currentStock }: ListingNews,
  { stock, isOpen }: Written,
): StockUpdate | undefined {
  const quantity = currentStock?.quantity ?? null
  const known = oldTotal ?? (isOpen ? null : stock) ?? null
  const isDraft = state === 'draft'
  // What is typed back differs from what an earlier attempt may have written.
  const isKept = (known ?? 0) === newTotal && (!isOpen || stock === newTotal)
  if (isKept && (quantity || !isDraft)) return undefined
  const isOwn = isDraft || quantity === stock
  if (isOwn && quantity === newTotal) return undefined
  return { oldTotal: isOwn ? quantity : known, newTotal }
}
