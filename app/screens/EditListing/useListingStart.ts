import { useMemo, useState } from 'react'
import { now } from '../../device/clock'
import { initialListingValues, type ListingStart } from '../../domain/listingStart.ts'

/**
 * With what the form begins. An edited listing may change meanwhile, and the fields that nobody touched with it; what a
 * new one takes over from another stays as it was when the page opened.
 */
export function useListingStart({ mode, listing, user, photos, isAuction }: Omit<ListingStart, 'now'>) {
  const [first, setFirst] = useState(() => ({ listing, user, photos, now: now() }))
  // Somebody began before they signed in.
  if (!first.user.id && user.id) setFirst({ ...first, user })
  const isNew = mode === 'new' || mode === 'copy'
  const present = isNew ? first.listing : listing
  return useMemo(
    () => initialListingValues({ ...first, mode, isAuction, listing: present }),
    [first, mode, isAuction, present],
  )
}
