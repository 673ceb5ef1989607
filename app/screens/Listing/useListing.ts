import { useCallback, useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import { useFreshListing } from '../../components/listings/useFreshListing.ts'
import { isFinalRefusal } from '../../domain/errors.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchListing } from '../../store/listings/listing.ts'
import { selectIsStored } from '../../store/listings/listingSelectors.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'

/** Reads the listing of a page, until it is there, and says what there is to show. */
export function useListing(listingId: string, alreadyFetched = false) {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const read = useSelector(state => state.listingScreen.reads[listingId])
  const isStored = useSelector(selectIsStored(listingId))
  const [earlierRead] = useState(read)
  const [isShown, setIsShown] = useState(alreadyFetched)

  const load = useCallback(() => void dispatch(fetchListing(listingId)), [dispatch, listingId])
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- a log-out ends what was being read
  useEffect(load, [load, isSignedIn])
  useFreshListing(listingId)

  const isReading = read === earlierRead || Boolean(read?.isLoading)
  const isGone = isFinalRefusal(read?.error?.status)
  // Once it is there, the page stays while it is read again.
  if (isStored && !isReading && !isShown) setIsShown(true)

  if (isStored && isShown) return { stage: 'page', load } as const
  if (isReading) return { stage: 'reading', load } as const
  return { stage: isGone ? 'gone' : 'failed', load } as const
}
