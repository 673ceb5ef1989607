import type { FormValues } from '../../domain/formValues.ts'
import type { NewPhoto } from '../../domain/photoSet.ts'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'
import type { ListingValues } from '../../domain/selling/listingValues.ts'
import { action } from '../actions.ts'
import { reducer } from '../reducer.ts'

/** How far the writes of one form have come, so that another try goes on from there. */
export interface ListingProgress {
  /** What the form held when it was sent: it opens again with that. */
  readonly entry?: FormValues<ListingFormValues>
  /** The photos that were sent, by the ids that they got. */
  readonly photos?: Readonly<Record<string, NewPhoto>>
  /**
   * The changes that were sent, by the time that the listing then carries: so it tells whether this form wrote it last.
   * Those that it is known to have are none any more.
   */
  readonly attempts?: Readonly<Record<number, ListingValues>>
  /** What the listing says that the form has made. */
  readonly made?: ListingValues
  /** The stock that the form wrote last. */
  readonly stock?: number
  /**
   * What the listing said before, as long as not all is written: buyers hear of what has changed since. The stock is
   * there only if the form has written one.
   */
  readonly before?: { readonly price?: number; readonly stock?: number | null }
  /** A published listing with which the form goes on: its seller took it for a new one or a draft. */
  readonly listingId?: string
  /** Everybody was told of it. */
  readonly isPublished?: boolean
}

/** A form that waits for its seller on the device, where the app may have ended before its writes did. */
export interface KeptListing extends FormValues<ListingFormValues> {
  readonly progress?: ListingProgress
}

export const listingProgressed = action('LISTING_PROGRESSED', (formId: string, news: ListingProgress) => ({
  formId,
  news,
}))

/** By the id of the form. */
export const listingProgress = reducer<Readonly<Record<string, ListingProgress | undefined>>>({}, ({ on }) => [
  on(listingProgressed, (all, { formId, news }) => {
    const now = all[formId]
    return { [formId]: { ...now, ...news, photos: { ...now?.photos, ...news.photos } } }
  }),
])
