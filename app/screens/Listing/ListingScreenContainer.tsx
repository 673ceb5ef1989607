import type { ListingPage } from '../../navigation/routes.ts'
import { ListingScreen } from './ListingScreen.tsx'

/** A link can bring another plant to an open page, which then starts anew. */
export const ListingScreenContainer = ({ route: { params = {} } }: { route: { params?: ListingPage } }) => (
  <ListingScreen key={params.listingId} params={params} />
)
