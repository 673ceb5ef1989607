import { useMemo } from 'react'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { plantRecordOf } from '../../../domain/live/plantRecord.ts'
import type { Listing } from '../../../domain/records/records.ts'
import { useSelector } from '../../../store/hooks.ts'
import { useRoom } from '../channel/useRoom.ts'

/**
 * A plant as its show tells of it, or else as it is listed. A listing is read again when a purchase fails over its price, and
 * so is newer than what that purchase has told.
 */
export const showPlantOf = (told?: LiveListingEvent, listing?: Listing): LiveListingEvent | undefined =>
  told ?? (listing && { ...plantRecordOf(listing), type: 'add', createdAt: Infinity })

/** For a row that knows its id: nothing that happens to other plants draws it again. */
export function useShowPlant(listingId: string) {
  const told = useRoom(({ plants }) => plants[listingId])
  const listing = useSelector(({ entities }) => entities.listings[listingId])
  return useMemo(() => showPlantOf(told, listing), [told, listing])
}
