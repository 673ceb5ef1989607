import type { LiveListingEvent } from '../../../domain/live/events.ts'

export const AuctionListingTitle = (_props: { plant: LiveListingEvent }) => null
