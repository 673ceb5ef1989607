import { useCallback, useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { fetchListing } from '../../store/listings/listing.ts'

/** The marketplace sees to what has ended just after its time. */
const settling = 2000

/**
 * Reads the listing again when what `isRunning` has ended, like its auction. Gives the way to do so at any other time.
 */
export function useSettledListing(listingId: string, isRunning: boolean) {
  const dispatch = useDispatch()
  const refresh = useCallback(() => void dispatch(fetchListing(listingId, false, true)), [dispatch, listingId])

  const wasRunning = useRef(false)
  useEffect(() => {
    const hasEnded = wasRunning.current && !isRunning
    wasRunning.current = isRunning
    if (!hasEnded) return
    const timer = setTimeout(refresh, settling)
    return () => clearTimeout(timer)
  }, [isRunning, refresh])

  return refresh
}
