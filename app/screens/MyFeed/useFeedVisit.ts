import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { useFresh } from '../../components/useFresh.ts'
import { navigate } from '../../navigation/service.ts'
import { updateLastVisitedAt } from '../../store/app.ts'
import { fetchFollowedUsers } from '../../store/currentUser.ts'
import { selectCurrentUserEmail, selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import { selectChosenGenera } from '../../store/genera.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { fetchLiveTrendings } from '../../store/listings.ts'
import { upgradeNotifications } from '../../store/reminders.ts'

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
