import { asShows, mostIds, queryListingsPage } from '../listings/listings.ts'
import type { MarketplaceClient } from '../marketplace.ts'

/** One page of the plants that a show sells. */
export const fetchLivePlants = (client: MarketplaceClient, liveId: string, page: number) =>
  queryListingsPage(() =>
    client.listings.query({ ...asShows, state: 'published', pub_liveId: liveId, page, per_page: mostIds }),
  )
