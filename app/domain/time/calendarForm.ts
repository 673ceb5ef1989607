import dayjs from 'dayjs'
import calendar from 'dayjs/plugin/calendar.js'
import { dateTimeInUserZone } from './dateTime.ts'

dayjs.extend(calendar)

const forms = {
  sameDay: '[Today at] h:mm A',
  nextDay: '[Tomorrow at] h:mm A',
  nextWeek: 'dddd [at] h:mm A',
  lastDay: '[Yesterday at] h:mm A',
  lastWeek: 'MMM D, YYYY',
  sameElse: 'MMM D, h:mm A',
}

/** "Tomorrow at 8:00 PM", by the user's own clock; a date where it is further away. */
export function calendarForm(date: string | number | undefined, now: number) {
  const time = dateTimeInUserZone(date ?? '')
  if (!time.isValid()) return ''
  const isLongAgo = time.valueOf() < now && !time.isSame(dateTimeInUserZone(now), 'year')
  return time.calendar(dateTimeInUserZone(now), isLongAgo ? { ...forms, sameElse: forms.lastWeek } : forms)
}
