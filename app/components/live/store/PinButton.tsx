import type { LiveListingEvent } from '../../../domain/live/events.ts'

export const PinButton = (_props: { plant: LiveListingEvent }) => null
