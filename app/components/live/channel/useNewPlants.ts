import { useIsFocused } from '@react-navigation/native'
import { use, useEffect, useEffectEvent } from 'react'
import { useDispatch } from 'react-redux'
import type { Plant } from '../../../domain/live/nextRecord.ts'
import { plantRecordOf } from '../../../domain/live/plantRecord.ts'
import { useSelector, useStore } from '../../../store/hooks.ts'
import { type NewPlant, resetPublishLiveListing } from '../../../store/live/listings.ts'
import { SupabaseContext } from './useRoom.ts'

/** Tells the room of plants that its host has just published. */
export function useNewPlants(addListing: (plant: Plant, isPinned: boolean) => void) {
  const { liveId, room } = use(SupabaseContext)
  const { getState } = useStore()
  const dispatch = useDispatch()
  const newPlants = useSelector(({ liveScreen }) => liveScreen.listings[liveId]?.newPlants)
  const announce = useEffectEvent((plants: readonly NewPlant[]) => {
    for (const { listingId, isPinned } of plants) {
      const listing = getState().entities.listings[listingId]
      if (!listing) continue
      // What was told just now may not have been saved yet, and then looks forgotten.
      if (!room.state().plants[listingId]) addListing(plantRecordOf(listing), isPinned)
      dispatch(resetPublishLiveListing(liveId, listingId))
    }
  })
  // Only the screen in front is on the channel.
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused && newPlants) announce(newPlants)
  }, [isFocused, newPlants])
}
