import { type CalendarEvent, icsFile } from '../domain/time/icsFile.ts'
import { now } from './clock.ts'

/** Saves a file, which every calendar takes. */
export async function addToCalendar(event: CalendarEvent): Promise<void> {
  const file = new Blob([icsFile(event, now())], { type: 'text/calendar' })
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = `${event.title.replaceAll(/[^\p{L}\p{N}]+/gu, ' ').trim()}.ics`
  link.click()
}
