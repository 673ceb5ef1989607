import { useIsFocused } from '@react-navigation/native'
import equal from 'fast-deep-equal'
import { use, useEffect, useEffectEvent } from 'react'
import { useDispatch } from 'react-redux'
import { isNilOrEmpty } from '../../../domain/empty.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { type PlantEdit, withEdit } from '../../../domain/live/nextRecord.ts'
import { plantRecordOf } from '../../../domain/live/plantRecord.ts'
import { getPlantState } from '../../../domain/live/plantState.ts'
import { useSelector, useStore } from '../../../store/hooks.ts'
import { type NewPlant, resetPublishLiveListing, untoldEditFound } from '../../../store/live/listings.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import type { plantActions } from './plantActions.ts'
import { SupabaseContext, useRoom } from './useRoom.ts'

type Tell = Pick<ReturnType<typeof plantActions>, 'addListing' | 'updateListing' | 'tellPhoto'>

/** The word of the plant itself may still be on its way; and while people bid on it, nobody changes its price. */
const canHear = (plant: LiveListingEvent | undefined, edit: PlantEdit | undefined, now: number) =>
  !!plant && (isNilOrEmpty(edit) || ['free', 'soldOut'].includes(getPlantState(plant, now)))

/** The channel opens along with the screen: what is said before that nobody hears. */
function soon(tell: () => void) {
  const timer = setTimeout(tell)
  return () => clearTimeout(timer)
}

/** Tells a show what its host has saved: plants that it lacks, and afterwards their photos and edits. */
export function useNewPlants({ addListing, updateListing, tellPhoto }: Tell) {
  const { liveId, room, isInPracticeMode } = use(SupabaseContext)
  const { getState } = useStore()
  const dispatch = useDispatch()
  const { newPlants, changes } = useSelector(({ liveScreen }) => liveScreen.listings[liveId]) ?? {}
  const announce = useEffectEvent((plants: readonly NewPlant[]) => {
    for (const { listingId, isPinned } of plants) {
      const listing = getState().entities.listings[listingId]
      if (!listing) continue
      // What was told just now may not have been saved yet, and then looks forgotten.
      if (!room.state().plants[listingId]) void addListing(plantRecordOf(listing), isPinned)
      dispatch(resetPublishLiveListing(liveId, listingId))
      // Only those who come later have it from a practice: who is there already hears of it afterwards.
      if (isInPracticeMode) dispatch(untoldEditFound(liveId, listingId, {}))
    }
  })
  // Only the screen in front is on the channel.
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused && newPlants) return soon(() => announce(newPlants))
  }, [isFocused, newPlants])

  const plants = useRoom(room => room.plants)
  const changedId = useClock(
    now => Object.keys(changes ?? {}).find(id => canHear(plants[id], changes?.[id], now)) ?? '',
  )
  const tellChange = useEffectEvent((listingId: string) => {
    const edit = changes?.[listingId] ?? {}
    const known = room.state().plants[listingId]
    if (isNilOrEmpty(edit)) void tellPhoto(listingId)
    // What was read may be older than what was told since.
    else if (known && !equal(withEdit(known, edit), known)) void updateListing(listingId, edit)
    dispatch(resetPublishLiveListing(liveId, listingId))
  })
  // Nobody hears of it in a practice, and nobody would save it there for those who come later: it waits for the show.
  const isHeard = isFocused && !isInPracticeMode
  useEffect(() => {
    if (isHeard && changedId) return soon(() => tellChange(changedId))
  }, [isHeard, changedId])
}
