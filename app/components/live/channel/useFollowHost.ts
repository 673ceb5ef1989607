import { useEffect, useEffectEvent } from 'react'
import { useDispatch } from 'react-redux'
import { useSelector } from '../../../store/hooks.ts'
import { selectHostId } from '../../../store/live/showSelectors.ts'
import { followUser } from '../../../store/users/currentUser.ts'
import { selectIsSomebodyElse } from '../../../store/users/currentUserSelectors.ts'
import { selectIsFollowed } from '../../../store/users/userSelectors.ts'
import { useOpenShow } from './useRoom.ts'

/** Whoever enters a show follows its host from then on. */
export function useFollowHost() {
  const dispatch = useDispatch()
  const hostId = useSelector(selectHostId(useOpenShow().liveId)) ?? ''
  const isFollowed = useSelector(selectIsFollowed(hostId))
  const isViewer = useSelector(selectIsSomebodyElse(hostId))
  const follow = useEffectEvent((id: string) => {
    if (!isFollowed) dispatch(followUser(id, true, true))
  })
  useEffect(() => {
    if (isViewer) follow(hostId)
  }, [isViewer, hostId])
}
