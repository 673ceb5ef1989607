import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { mergeListings } from '../../domain/listings/mergeListings.ts'
import type { Listing } from '../../domain/records/records.ts'
import { updateRecords } from '../../store/entities.ts'

/** Puts listings into the store, from which cards and pages read their own. */
export function useListings(listings: readonly Listing[]) {
  const dispatch = useDispatch()
  useEffect(() => {
    const records = Object.fromEntries(listings.map(one => [one._id, one]))
    dispatch(updateRecords({ listings: now => mergeListings(now, records) }))
  }, [dispatch, listings])
}
