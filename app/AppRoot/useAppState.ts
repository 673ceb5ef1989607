import { useEffect } from 'react'
import { now } from '../device/clock'
import { onAppState, onBlur } from '../device/lifecycle/appState'
import { whileInFront } from '../device/lifecycle/inFront'
import { store } from '../main.ts'
import { updateLastVisitedAt } from '../store/app.ts'
import { updateNotifications } from '../store/reminders.ts'
import { refreshCurrentUser } from './refreshCurrentUser.ts'

/** Whoever only looks away for a moment finds what they left. */
const moment = 5000

const noteVisit = () => store.dispatch(updateLastVisitedAt(new Date(now()).toISOString()))

/** Notes when the app was last in use, and refreshes the person's badges and feed notifications after each return. */
export function useAppState() {
  useEffect(() => {
    let refreshedAt = 0
    const stops = [
      whileInFront(isReturn => {
        if (!isReturn || Math.abs(now() - refreshedAt) < moment) return
        refreshedAt = now()
        refreshCurrentUser()
        store.dispatch(updateNotifications())
      }),
      onAppState(state => {
        if (state === 'inactive') noteVisit()
      }),
      onBlur(noteVisit),
    ]
    return () => stops.forEach(stop => stop())
  }, [])
}
