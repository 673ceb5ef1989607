import equal from 'fast-deep-equal'
import type { LiveListingEvent } from '../../domain/live/events.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectLiveCost } from '../../store/live/purchaseSelectors.ts'

/** What a plant costs this person in the show now, in cents with its way to them; nothing before they chose a rate. */
export const useLiveCost = (liveId: string, plant: LiveListingEvent) =>
  useSelector(selectLiveCost(liveId, plant), equal)
