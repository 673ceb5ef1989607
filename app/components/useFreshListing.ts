import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { useStore } from '../store/hooks.ts'
import { fetchListing } from '../store/listing.ts'
import { useFresh } from './useFresh.ts'

/** Keeps up to date what a plant costs: its seller and other buyers change that. */
export function useFreshListing(listingId: string, every = 30_000) {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const read = useCallback(() => {
    // Slow answers must not pile up.
    if (!getState().listingScreen.refreshing[listingId]) dispatch(fetchListing(listingId, false, true))
  }, [dispatch, getState, listingId])
  useFresh(read, { every })
}
