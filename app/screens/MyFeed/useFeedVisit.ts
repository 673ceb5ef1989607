import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { navigate } from '../../navigation/service.ts'
import { updateLastVisitedAt } from '../../store/app.ts'
import { selectCurrentUserEmail, selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import { selectFollowedGenera } from '../../store/genera.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { upgradeNotifications } from '../../store/reminders.ts'

/** What comes with a look at the feed, beside the feed itself. */
export function useFeedVisit() {
  const dispatch = useDispatch()
  const { getState } = useStore()
  useEffect(() => void dispatch(upgradeNotifications()), [dispatch])
  // Whoever goes elsewhere has seen what is new.
  useFocusEffect(useCallback(() => () => void dispatch(updateLastVisitedAt()), [dispatch]))

  const userId = useSelector(selectCurrentUserId)
  const asked = useRef('')
  useFocusEffect(
    useCallback(() => {
      if (!userId || asked.current === userId) return
      asked.current = userId
      const state = getState()
      if (selectCurrentUserEmail(state) && selectFollowedGenera(state).length === 0) navigate('CurateYourFeed')
    }, [getState, userId]),
  )
}
