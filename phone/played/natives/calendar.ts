import type { Device, Natives } from '../device.ts'
import { answerOf } from './permissions.ts'

/** The phone's own calendar, as one of an account. */
export function calendar({ setup, events }: Device): Natives {
  const answer = answerOf(setup)
  const own = { id: '1', title: 'Home', allowsModifications: true, isPrimary: true }
  return {
    CalendarNext: {
      getCalendarPermissions: answer('calendar'),
      requestCalendarPermissions: answer('calendar'),
      getDefaultCalendarSync: () => ({ ...own }),
      getCalendars: async () => [{ ...own, id: '2', allowsModifications: false }, { ...own }],
    },
    'CalendarNext.ExpoCalendar': {
      async addEventWithForm(this: typeof own, event: object) {
        events.push({ calendar: this.id, ...event })
        return { action: 'done' }
      },
    },
  }
}
