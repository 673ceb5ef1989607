import { useCallback, useEffect, useMemo, useState } from 'react'
import { useDispatch } from 'react-redux'
import { getPlantState, unitsFor } from '../../../domain/live/plantState.ts'
import { heldUnits } from '../../../domain/orders/purchase.ts'
import { selectHeldOrders } from '../../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../../store/hooks.ts'
import { listStateOf, type ListState } from '../../../store/listState.ts'
import { getLiveListings, type NewPlant } from '../../../store/live/listings.ts'
import type { Ids } from '../../../store/paging.ts'
import { idle } from '../../../store/reducer.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { useFresh } from '../../ui/hooks/useFresh.ts'
import { useOpenShow, useRoom } from '../channel/useRoom.ts'
import { auctionsSubTab, soldTab, type StoreTabs } from './storeTabs.ts'
import { showPlantOf } from './useShowPlant.ts'

const nothing = { ...idle, listingsToView: [] as Ids, newPlants: [] as readonly NewPlant[], closed: [] as Ids }
/** Several plants are often added at once. */
const moment = 1000

/** The plants of a show that belong under the chosen tabs, and what their list shows. */
export function useStore(
  liveId: string,
  { currentTab, currentSubTab }: Pick<StoreTabs, 'currentTab' | 'currentSubTab'>,
) {
  const { isInPracticeMode } = useOpenShow()
  const { ids, hasRoom } = useShowPlantIds(liveId)
  const list = useSelector(({ liveScreen }) => liveScreen.listings[liveId] ?? nothing)
  const reload = useReading(liveId, ids, list.error !== null)

  const plants = useRoom(room => room.plants)
  const listings = useSelector(({ entities }) => entities.listings)
  const heldOrders = useSelector(selectHeldOrders)
  const isHere = (id: string, now: number) => {
    const plant = showPlantOf(plants[id], listings[id])
    if (!plant || (plant.isAuction ?? false) !== (currentSubTab === auctionsSubTab)) return false
    const quantity = unitsFor(plant.quantity, heldUnits(heldOrders.get(id), now))
    return (getPlantState({ ...plant, quantity }, now, isInPracticeMode) === 'soldOut') === (currentTab === soldTab)
  }
  const shown = useClock(now => ids.filter(id => isHere(id, now)).join())

  const state: ListState =
    // Rows that are known stay while they are read again, and when that fails.
    ids.length > 0 || hasRoom ? (shown ? { shows: 'rows', end: 'end' } : { shows: 'empty' }) : listStateOf(list, 0)
  return {
    plants: useMemo((): Ids => (shown ? shown.split(',') : []), [shown]),
    state: { ...state, error: list.error },
    reload,
  }
}

/** The newest first. The room knows all of them; only where none is open do their listings alone tell. */
function useShowPlantIds(liveId: string) {
  const isOpen = useOpenShow().liveId === liveId
  const hasRoom = useSelector(({ liveScreen }) => liveScreen.rooms[liveId]?.data !== undefined) && isOpen
  const told = useRoom(({ plants }) => plants)
  const { listingsToView, newPlants, closed } = useSelector(({ liveScreen }) => liveScreen.listings[liveId]) ?? nothing
  const untold = useUntold(newPlants, told)
  const ids = useMemo(() => {
    const all = hasRoom ? [...untold, ...Object.keys(told).toReversed()] : listingsToView
    return all.filter(id => !closed.includes(id))
  }, [hasRoom, untold, told, listingsToView, closed])
  return { ids, hasRoom }
}

/** Whoever has published a plant sees it at once, and not only when the word of it has come back. */
function useUntold(newPlants: readonly NewPlant[], told: Readonly<Record<string, unknown>>) {
  const [untold, setUntold] = useState<Ids>([])
  const published = newPlants.map(({ listingId }) => listingId).toReversed()
  const now = [...new Set([...published, ...untold])].filter(id => !(id in told))
  if (now.join() !== untold.join()) setUntold(now)
  return untold
}

/** Reads the listings of the plants: only these have the photos. */
function useReading(liveId: string, ids: Ids, hasFailed: boolean) {
  const dispatch = useDispatch()
  const read = useCallback(() => void dispatch(getLiveListings(liveId)), [dispatch, liveId])
  useFresh(read, { every: 300_000, hasFailed })

  // The show hears of a plant before its photo is there, and once more when it is.
  const told = useRoom(({ plants }) => plants)
  const lacking = useSelector(({ entities }) =>
    ids
      .filter(id => !entities.listings[id]?.images?.length)
      .map(id => `${id} ${told[id]?.createdAt}`)
      .join(),
  )
  useEffect(() => {
    if (!lacking) return
    const timer = setTimeout(read, moment)
    return () => clearTimeout(timer)
  }, [lacking, read])
  return read
}
