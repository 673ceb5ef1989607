import { useEffect } from 'react'
import { onAppState, onBlur } from '../device/appState'
import { now } from '../device/clock'
import { store } from '../main.ts'
import { updateLastVisitedAt } from '../store/app.ts'
import { updateNotifications } from '../store/reminders.ts'
import { refreshCurrentUser } from './refreshCurrentUser.ts'

/** The phone is busy with itself when an app comes back. */
const RETURN_DELAY = 2000

const noteVisit = () => store.dispatch(updateLastVisitedAt(new Date(now()).toISOString()))

/** Notes when the app was last in use, and refreshes the person's badges and feed notifications after each return. */
export function useAppState() {
  useEffect(() => {
    let canRefreshUser = true
    const afterReturn = () => {
      if (canRefreshUser) refreshCurrentUser()
      canRefreshUser = false
      store.dispatch(updateNotifications())
    }
    const stops = [
      onAppState(state => {
        if (state === 'inactive') noteVisit()
        if (state === 'active') setTimeout(afterReturn, RETURN_DELAY)
        else canRefreshUser = true
      }),
      onBlur(noteVisit),
    ]
    return () => stops.forEach(stop => stop())
  }, [])
}
