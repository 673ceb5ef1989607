import { useCallback, useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { isFinalRefusal } from '../../domain/errors.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchListing } from '../../store/listings/listing.ts'
import { LoadFailed } from '../ui/page/LoadFailed.tsx'
import { PageLoader } from '../ui/page/PageLoader.tsx'
import { ListingGone } from './ListingGone.tsx'

/** Reads a listing that the store does not hold, as after the page was loaded anew. */
export const UnknownListing = ({ listingId }: { listingId: string }) => {
  const dispatch = useDispatch()
  const error = useSelector(({ listingScreen }) => listingScreen.reads[listingId]?.error)
  const load = useCallback(() => void dispatch(fetchListing(listingId)), [dispatch, listingId])
  useEffect(load, [load])

  if (isFinalRefusal(error?.status)) return <ListingGone />
  if (error) return <LoadFailed tryAgain={load} />
  return <PageLoader />
}
