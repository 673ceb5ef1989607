import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { isFinalRefusal } from '../../domain/errors.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { fetchListing } from '../../store/listings/listing.ts'
import { useFresh } from '../ui/hooks/useFresh.ts'

interface Options {
  readonly every?: number
  /** With what only its seller may see. */
  readonly isOwn?: boolean
}

/**
 * Keeps up to date what a plant costs, and how many there are: its seller, other buyers and devices change that. Gives the
 * way to read it at once.
 */
export function useFreshListing(listingId: string, { every = 30_000, isOwn = false }: Options = {}) {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const read = useCallback(() => {
    const { reads, refreshing } = getState().listingScreen
    // Slow answers must not pile up.
    if (listingId && !refreshing[listingId] && !reads[listingId]?.isLoading)
      dispatch(fetchListing(listingId, isOwn, true))
  }, [dispatch, getState, listingId, isOwn])
  const { error } = useSelector(({ listingScreen }) => listingScreen.reads[listingId]) ?? {}
  useFresh(read, { every, error: isFinalRefusal(error?.status) ? null : error })
  return read
}
