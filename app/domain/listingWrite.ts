import equal from 'fast-deep-equal'
import { changesOf, type ListingValues } from './listingValues.ts'
import type { ListingNews } from './mergeListings.ts'
import type { ImagesData } from './photoSet.ts'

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
  readonly mark: string
  readonly values: ListingValues
  /** Without them the photos stay as they are. */
  readonly imagesData?: ImagesData
  /** Which of the photos comes first. */
  readonly primaryImageIndex?: number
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

/**
 * What a listing that exists still lacks of a write: all of it as long as it is a draft, then what differs from the
 * try that it holds. Nothing, where it lacks nothing.
 */
export function restOfWrite(write: ListingWrite, listing: ListingNews, held = write): ListingWrite | undefined {
  const isDraft = listing.state === 'draft'
  const { imagesData, primaryImageIndex, stockUpdate } = write
  const oldTotal = listing.currentStock?.quantity ?? null
  const values = isDraft ? write.values : changesOf(held.values, write.values)
  const hasPhotos = isDraft || !equal([imagesData, primaryImageIndex], [held.imagesData, held.primaryImageIndex])
  // What was written of a published listing may have been bought since.
  const hasStock = stockUpdate && stockUpdate.newTotal !== (isDraft ? oldTotal : held.stockUpdate?.newTotal)
  if (!values && !hasPhotos && !hasStock) return undefined
  return {
    mark: write.mark,
    values: values ?? {},
    ...(hasPhotos && { imagesData, primaryImageIndex }),
    ...(hasStock && { stockUpdate: { oldTotal, newTotal: stockUpdate.newTotal } }),
  }
}
