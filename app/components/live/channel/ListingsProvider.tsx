import { createContext, type ReactNode, use, useMemo } from 'react'
import { useDispatch } from 'react-redux'
import { saveLiveListing } from '../../../store/live/room.ts'
import { useHeldUnits } from '../../listings/useHeldUnits.ts'
import { plantActions } from './plantActions.ts'
import { useMissedEnds } from './useMissedEnds.ts'
import { useNewPlants } from './useNewPlants.ts'
import { SupabaseContext, useRoom } from './useRoom.ts'

const PlantActions = createContext({} as ReturnType<typeof plantActions>)

/** Lets hosts and moderators change what a show sells: in its room, and where it is prepared. */
export function ListingsProvider({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch()
  const channel = use(SupabaseContext)
  const actions = useMemo(
    () => plantActions(channel, record => void dispatch(saveLiveListing(record))),
    [channel, dispatch],
  )
  useNewPlants(actions)
  useMissedEnds()
  return <PlantActions value={actions}>{children}</PlantActions>
}

/** What a show sells, and what hosts and moderators do with it; only below the provider. */
export function useListings() {
  const plants = useRoom(room => room.plants)
  const currentId = useRoom(room => room.currentId)
  const endedId = useRoom(({ end }) => end?.listingId)
  const currentListing = currentId === undefined ? undefined : plants[currentId]
  // What one is about to pay is sold to nobody else.
  const isHeld = useHeldUnits(currentId ?? '') > 0
  const hasSoldCurrentListing = !!currentListing && !currentListing.quantity && !isHeld
  return {
    ...use(PlantActions),
    /** Every plant as it is now, in the order in which they came. */
    listings: useMemo(() => Object.values(plants), [plants]),
    /** The one on screen. */
    currentListing,
    hasSoldCurrentListing,
    auctionIsOver:
      hasSoldCurrentListing || currentListing?.type === 'end-auction' || (!!currentListing && endedId === currentId),
  }
}
