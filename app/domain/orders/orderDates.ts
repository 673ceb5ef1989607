import { type DateInput, dateTime, dateTimeInUserZone } from '../time/dateTime.ts'

interface Period {
  readonly start?: DateInput | null
  readonly end?: DateInput | null
}

/** Orders that start later than this are shown by the part of the day they fall into. */
export const withEveningBookingModeDate = '2021-04-13T15:30:00.000Z'

/** From and to which hour; 24 is the midnight that ends the day. */
const morningSlot = [9, 13] as const
const afternoonSlot = [14, 18] as const
const eveningSlot = [20, 24] as const

const slotOf = (hour: number) => {
  if (hour <= morningSlot[1]) return morningSlot
  return hour >= eveningSlot[0] ? eveningSlot : afternoonSlot
}

/** The start and end that an order shows. */
export const getDisplayDates = (eveningMode: boolean, displayDates: Period, bookingDates: Period): Period => {
  if (!eveningMode || !bookingDates.start) return bookingDates
  if (displayDates.start) return displayDates
  const start = dateTime(bookingDates.start)
  const [from, to] = slotOf(start.hour())
  return { start: start.hour(from).minute(0).toISOString(), end: start.hour(to).minute(0).toISOString() }
}

/** "Thu Sep 4, 1986" by the user's own clock; within the current year "Thu Sep 4". `now` is in epoch milliseconds. */
export const getBookingDate = (
  t: (key: 'screen:form:SelectDatePlaceholder') => string,
  date: DateInput | null | undefined,
  now: number,
) => {
  if (!date) return t('screen:form:SelectDatePlaceholder')
  const day = dateTimeInUserZone(date)
  return day.format(day.year() === dateTimeInUserZone(now).year() ? 'ddd MMM D' : 'ddd ll')
}
