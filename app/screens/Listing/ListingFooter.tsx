import type { ListingPage } from '../../navigation/routes.ts'

interface Props {
  listingId: string
  /** With what the page was opened. */
  params: ListingPage
}

/** The bar at the bottom: what this person may do now to get the plant. */
export const ListingFooter = (_: Props) => null
