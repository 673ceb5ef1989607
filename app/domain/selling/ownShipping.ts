import type { ListingData } from '../records/listingData.ts'

/** Whether the seller brings or sends a plant without our carriers: from abroad to everywhere, else within the country. */
export const getDoesSellerShip = (
  { ownShipping, location }: Pick<ListingData, 'ownShipping' | 'location'>,
  to = '',
) => {
  const from = (location?.country ?? '').toLowerCase()
  return ownShipping === true && (from !== 'us' || from === to.toLowerCase())
}
