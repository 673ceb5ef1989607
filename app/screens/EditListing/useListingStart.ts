import { useMemo, useState } from 'react'
import { now } from '../../device/clock'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'
import { initialListingValues, type ListingStart } from '../../domain/selling/listingStart.ts'

/**
 * With what the form begins. An edited listing may change meanwhile, and the fields that nobody touched with it; what a
 * new one takes over from another stays as it is once somebody has begun to write, also in an earlier visit.
 */
export function useListingStart(
  { mode, listing, user, photos, sentPhotos, isAuction }: Omit<ListingStart, 'now'>,
  isBegun: boolean,
  before?: ListingFormValues,
) {
  const [first, setFirst] = useState(() => ({ listing, user, photos, now: now() }))
  // What the last listing said may come a little later; of whoever begins before they sign in, all but that is news.
  if (first.user !== user && !(isBegun && first.user.id))
    setFirst({ ...first, user: isBegun ? withoutLastListing(user) : user })
  const isNew = mode === 'new' || mode === 'copy'
  const present = isNew ? first.listing : listing
  const values = useMemo(
    () => initialListingValues({ ...first, mode, isAuction, listing: present, sentPhotos }),
    [first, mode, isAuction, present, sentPhotos],
  )
  return (isNew && before) || values
}

const withoutLastListing = ({ protectedData, ...user }: ListingStart['user']) => ({
  ...user,
  protectedData: { ...protectedData, lastListingValues: undefined },
})
