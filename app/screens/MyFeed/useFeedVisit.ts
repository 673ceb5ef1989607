import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { navigate } from '../../navigation/service.ts'
import { updateLastVisitedAt } from '../../store/app.ts'
import { fetchLiveTrendings } from '../../store/discovery/foundListings.ts'
import { selectChosenGenera } from '../../store/discovery/genera.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { upgradeNotifications } from '../../store/reminders.ts'
import { fetchFollowedUsers } from '../../store/users/currentUser.ts'
import { selectCurrentUserEmail, selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

/** What comes with a look at the feed, beside the feed itself. */
export function useFeedVisit() {
  const dispatch = useDispatch()
  const { getState } = useStore()
  useEffect(() => void dispatch(upgradeNotifications()), [dispatch])
  // Whoever goes elsewhere has seen what is new.
  useFocusEffect(useCallback(() => () => void dispatch(updateLastVisitedAt()), [dispatch]))

  // Who is live changes while one looks.
  const readPeople = useCallback(() => {
    dispatch(fetchFollowedUsers())
    dispatch(fetchLiveTrendings())
  }, [dispatch])
  useFresh(readPeople, { every: 60_000, holds: 5000 })

  const userId = useSelector(selectCurrentUserId)
  const asked = useRef('')
  useFocusEffect(
    useCallback(() => {
      if (!userId || asked.current === userId) return
      asked.current = userId
      const state = getState()
      if (selectCurrentUserEmail(state) && selectChosenGenera(state).length === 0) navigate('CurateYourFeed')
    }, [getState, userId]),
  )
}
