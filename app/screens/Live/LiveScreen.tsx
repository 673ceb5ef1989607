import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { fetchLiveMaintenance } from '../../store/app.ts'
import { fetchAllRessources } from '../../store/discovery/foundListings.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectShowsErrors } from '../../store/live/showLists.ts'
import { LiveHome } from './LiveHome.tsx'
import { LiveMaintenanceView } from './LiveMaintenanceView.tsx'

/** Hosts are heard of about as often. */
const aMinute = 60_000

/** Where people find shows: on air, coming, and worth watching again. */
export const LiveScreen = () => {
  const dispatch = useDispatch()
  const read = useCallback(() => {
    dispatch(fetchLiveMaintenance())
    dispatch(fetchAllRessources(true))
  }, [dispatch])
  const error = useSelector(state => selectShowsErrors(state)[0])
  useFresh(read, { every: aMinute, error })
  return useSelector(({ App }) => App.liveIsInMaintenance) ? <LiveMaintenanceView /> : <LiveHome />
}
