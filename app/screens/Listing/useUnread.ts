import { useDispatch } from 'react-redux'
import { useSelector } from '../../store/hooks.ts'
import { fetchListing } from '../../store/listings/listing.ts'
import { selectIsUnread } from '../../store/listings/listingSelectors.ts'

/** Whether only a list has told of the plant so far, and the way to another try once its own read has failed. */
export function useUnread(listingId: string) {
  const dispatch = useDispatch()
  const isUnread = useSelector(selectIsUnread(listingId))
  const hasFailed = useSelector(state => Boolean(state.listingScreen.reads[listingId]?.error))
  return { isUnread, tryAgain: isUnread && hasFailed ? () => dispatch(fetchListing(listingId)) : undefined }
}
