import { EntityTypes, getCalendars, getDefaultCalendarSync } from 'expo-calendar'
import type { CalendarEvent } from '../domain/time/icsFile.ts'
import { askPermission } from './permissions'
import { isAndroid } from './platform'

/** Android knows no calendar for new events: one of an account's own comes closest. */
async function ownCalendar() {
  if (!isAndroid) return getDefaultCalendarSync()
  const calendars = await getCalendars(EntityTypes.EVENT)
  const open = calendars.filter(({ allowsModifications }) => allowsModifications)
  return open.find(({ isPrimary }) => isPrimary) ?? open[0]
}

/** Opens the phone's own form for an event, filled in; nothing where the person keeps their calendar to themselves. */
export async function addToCalendar({ title, location, startsAt, endsAt }: CalendarEvent): Promise<void> {
  if (!(await askPermission('calendar'))) return
  const calendar = await ownCalendar()
  await calendar?.addEventWithForm({ title, location, startDate: new Date(startsAt), endDate: new Date(endsAt) })
}
