import type { Listing } from '../../domain/records/records.ts'
import { useSelector } from '../../store/hooks.ts'
import { useFreshListing } from '../listings/useFreshListing.ts'
import { useLast } from '../ui/hooks/useLast.ts'

/** Lists may have told of it, with a single photo and without what only its seller sees. */
const isWhole = ({ privateData, images, isGalleryPartial }: Listing) =>
  privateData !== undefined && images !== undefined && !isGalleryPartial

/** An own listing, to write it anew: it stays whatever becomes of the session, and follows what others change. */
export function useOwnListing(listingId = '') {
  useFreshListing(listingId, { isOwn: true })
  const error = useSelector(({ listingScreen }) => listingScreen.reads[listingId]?.error)
  const record = useSelector(({ entities }) => entities.listings[listingId])
  return { listing: useLast(record && isWhole(record) ? record : undefined), error }
}
