import type { FormValues } from '../../domain/formValues.ts'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'
import type { ListingWrite, StockUpdate } from '../../domain/selling/listingWrite.ts'
import { action } from '../actions.ts'
import { reducer } from '../reducer.ts'

/** How far the writes of one form have come, so that another try goes on from there. */
interface ListingProgress {
  /** What the form held when it was sent: it opens again with that. */
  readonly entry?: FormValues<ListingFormValues>
  /** Ids of the photos that were sent, by their address on this device. */
  readonly photos?: Readonly<Record<string, string>>
  /** What was sent, by the time that the listing then carries: so it tells which of the attempts got there. */
  readonly attempts?: Readonly<Record<number, ListingWrite>>
  /** It was written, but the listing does not say so yet. */
  readonly stock?: StockUpdate
  /** Nobody wants its draft, which may be on its way. */
  readonly isGivenUp?: boolean
  /** Everybody was told of it. */
  readonly isPublished?: boolean
}

export const listingProgressed = action('LISTING_PROGRESSED', (formId: string, news: ListingProgress) => ({
  formId,
  news,
}))

/** By the id of the form. */
export const listingProgress = reducer<Readonly<Record<string, ListingProgress | undefined>>>({}, ({ on }) => [
  on(listingProgressed, (all, { formId, news }) => {
    const now = all[formId]
    const photos = { ...now?.photos, ...news.photos }
    const attempts = { ...now?.attempts, ...news.attempts }
    return { [formId]: { ...now, ...news, photos, attempts } }
  }),
])
