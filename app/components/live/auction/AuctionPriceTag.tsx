import type { LiveListingEvent } from '../../../domain/live/events.ts'

export const AuctionPriceTag = (_props: { plant: LiveListingEvent }) => null
