import equal from 'fast-deep-equal'
import type { ListingNews } from '../listings/mergeListings.ts'
import type { ImagesData } from '../photoSet.ts'
import { changesOf, type ListingValues } from './listingValues.ts'

export interface StockUpdate {
  /** As the form knew it; null where the listing has no stock record yet. */
  readonly oldTotal: number | null
  readonly newTotal: number
}

/** One save of a form: the listing's own fields, and what is done apart from them. */
export interface ListingWrite {
  /**
   * Tells this form's listing from all others, by `privateData`, from its first write on: whoever tries again goes on
   * with the same listing and the photos that were already sent.
   */
  readonly formId: string
  readonly values: ListingValues
  /** Without them the photos stay as they are. */
  readonly imagesData?: ImagesData
  /** Which of the photos comes first. */
  readonly primaryImageIndex?: number
  /** Ids of those that the form found: what another device has added since then stays. */
  readonly knownPhotos?: readonly string[]
  readonly stockUpdate?: StockUpdate
}

export const stockFlags = (total: number) => ({ hasStock: total > 0, hasStockInt: Math.min(total, 1) })

/** With what every listing says that was not published before. */
export const asNew = (write: ListingWrite, publishedAt?: number): ListingWrite => ({
  ...write,
  values: {
    ...write.values,
    publicData: {
      isPrivate: false,
      isLiveListing: false,
      closedAuction: false,
      closedAuctionInt: 0,
      ...stockFlags(write.stockUpdate?.newTotal ?? 1),
      ...write.values.publicData,
      ...(publishedAt && { publishOrRestockTimestamp: publishedAt }),
    },
  },
})

const presentStock = ({ currentStock }: ListingNews, { newTotal }: StockUpdate): StockUpdate => ({
  oldTotal: currentStock?.quantity ?? null,
  newTotal,
})

/** Nobody can have bought of a draft: whatever it has in stock gives way. */
export const forDraft = (write: ListingWrite, draft: ListingNews): ListingWrite => ({
  ...write,
  stockUpdate: write.stockUpdate && presentStock(draft, write.stockUpdate),
})

/** What a write says that a try before it did not, which has been published since. Undefined where that is nothing. */
export function restOfWrite(write: ListingWrite, held: ListingWrite, listing: ListingNews): ListingWrite | undefined {
  const { formId, imagesData, primaryImageIndex, stockUpdate } = write
  const values = changesOf(held.values, write.values)
  const hasPhotos = !equal([imagesData, primaryImageIndex], [held.imagesData, held.primaryImageIndex])
  const hasStock = stockUpdate && stockUpdate.newTotal !== held.stockUpdate?.newTotal
  if (!values && !hasPhotos && !hasStock) return undefined
  return {
    formId,
    values: values ?? {},
    ...(hasPhotos && { imagesData, primaryImageIndex }),
    ...(hasStock && { stockUpdate: presentStock(listing, stockUpdate) }),
  }
}
