import { useDispatch } from 'react-redux'
import { showAlert } from '../../../device/alert'
import { addToCalendar } from '../../../device/calendar'
import { now } from '../../../device/clock'
import { reportError } from '../../../device/monitoring/crash'
import { mayNotify } from '../../../device/notifications/localNotifications'
import { t } from '../../../i18n/t.ts'
import type { LiveShow } from '../../../store/live/shows.ts'
import { setLiveReminderNotification } from '../../../store/reminders.ts'

export type Announced = Pick<LiveShow, 'id' | 'title' | 'liveDate' | 'authorDisplayName'>

const hour = 60 * 60_000

/** Reminds somebody of a show a day and an hour before it begins, and offers it to their calendar. */
export function useReminder({ id, title = '', liveDate = '', authorDisplayName = '' }: Announced) {
  const dispatch = useDispatch()
  return async () => {
    dispatch(setLiveReminderNotification(id, title, authorDisplayName, liveDate))
    const startsAt = Date.parse(liveDate)
    const outcome =
      startsAt - hour <= now()
        ? 'screen:live:NotifiedTooLate'
        : (await mayNotify())
          ? 'screen:live:NotifiedSuccess'
          : 'screen:live:NotifiedNotAllowed'
    const event = {
      id: `live_${id}`,
      title: `${t('screen:live:CalendarReminderTitle')} ${title}`,
      location: `by ${authorDisplayName} on Fernquill`,
      startsAt,
      endsAt: startsAt + 2 * hour,
    }
    showAlert({
      title: t(outcome),
      cancelable: true,
      buttons: [
        { text: t('screen:live:AddToCalendarReminder'), onPress: () => void addToCalendar(event).catch(reportError) },
        { text: t('screen:form:Close'), style: 'cancel' },
      ],
    })
  }
}
