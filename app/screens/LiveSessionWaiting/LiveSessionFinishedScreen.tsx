import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { useOnceInFront } from '../../components/ui/hooks/useOnceInFront.ts'
import { now } from '../../device/clock'
import type { RouteParams } from '../../navigation/routes.ts'
import { goBackNavigation, navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectShow } from '../../store/live/showSelectors.ts'
import { ShowOver } from './ShowOver.tsx'

/** Where a room leads when its show ends. A host who has ended it by mistake may go on: then one can join it again. */
export const LiveSessionFinishedScreen = ({ route }: { route: { params?: RouteParams['LiveSessionFinished'] } }) => {
  const liveId = route.params?.liveId ?? ''
  const [cameAt, setCameAt] = useState(now)
  useFocusEffect(useCallback(() => setCameAt(now()), []))
  // The host's word that it is over comes before that is saved: only a later sign of theirs counts.
  const isOnAgain = useSelector(state => {
    const { isFinished, liveAt = 0 } = selectShow(liveId)(state)
    return !isFinished && liveAt > cameAt
  })
  useOnceInFront(isOnAgain, () => {
    goBackNavigation()
    navigate('LiveSessionWaiting', { liveId })
  })
  return <ShowOver liveId={liveId} />
}
