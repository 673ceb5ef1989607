import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { fetchListing } from '../../store/listing.ts'

/** The marketplace settles an auction just after its end. */
const settling = 2000

/**
 * Reads the listing again where others may have changed it: after a visit elsewhere, and at the end of its auction.
 * Gives the way to do so at any other time.
 */
export function useFreshListing(listingId: string, isBidding: boolean) {
  const dispatch = useDispatch()
  const refresh = useCallback(() => void dispatch(fetchListing(listingId, false, true)), [dispatch, listingId])

  const wasLeft = useRef(false)
  useFocusEffect(
    useCallback(() => {
      if (wasLeft.current) refresh()
      return () => {
        wasLeft.current = true
      }
    }, [refresh]),
  )

  const wasBidding = useRef(false)
  useEffect(() => {
    const hasEnded = wasBidding.current && !isBidding
    wasBidding.current = isBidding
    if (!hasEnded) return
    const timer = setTimeout(refresh, settling)
    return () => clearTimeout(timer)
  }, [isBidding, refresh])

  return refresh
}
