import dayjs, { type Dayjs } from 'dayjs'
import localizedFormat from 'dayjs/plugin/localizedFormat.js'
import utc from 'dayjs/plugin/utc.js'

dayjs.extend(utc)
dayjs.extend(localizedFormat)

export type DateTime = Dayjs
export type DateInput = string | number | Date | DateTime

/** The zone in which listings keep their calendar. */
export const newYorkTimeZone = 'America/New_York'

/** The hours that "Morning", "Afternoon" and "Evening" stand for when a live show is planned. */
export const firstPartDayHour = 10
export const secondPartDayHour = 14
export const thirdPartDayHour = 22

/** Every date-time of the app begins here, in UTC: a text without a zone is read as UTC too. */
export const dateTime = (date: DateInput): DateTime => dayjs.utc(date)

/** What the user's own clock shows. dayjs's zone plugin would give phones invalid dates; this needs none. */
export const dateTimeInUserZone = (date: DateInput): DateTime => dateTime(date).local()

export const guessTimezone = () => Intl.DateTimeFormat().resolvedOptions().timeZone

/** Epoch milliseconds. */
export const getTimestamp = (date?: DateInput | null) => (date || date === 0 ? dateTime(date).valueOf() : null)

/** "September 4, 1986 8:30 PM", by the same clock. */
export const formatLongDate = (date?: DateInput | null) => (date ? dateTimeInUserZone(date).format('LLL') : '')

/** "Thu, Sep 4, 1986 8:30 PM", as the user's own clock shows it. */
export const formatFullDate = (date?: DateInput | null) => (date ? dateTimeInUserZone(date).format('llll') : '')
