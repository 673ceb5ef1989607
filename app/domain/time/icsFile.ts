export interface CalendarEvent {
  /** An event that is added again takes the place of the one that is there. */
  readonly id: string
  readonly title: string
  readonly location: string
  readonly startsAt: number
  readonly endsAt: number
}

const timeOf = (at: number) => new Date(at).toISOString().replaceAll(/[-:]|\.\d+/g, '')

/** Lines have 75 bytes at most, and a letter up to four; what begins with a blank goes on with the line before. */
const line = (name: string, text: string) => {
  const plain = text.replaceAll(/[\\;,]/g, String.raw`\$&`).replaceAll(/\s+/g, ' ')
  return `${name}:${plain}`.match(/.{1,18}/gu)!.join('\r\n ')
}

/** An event as every calendar reads it from a file (iCalendar). */
export const icsFile = ({ id, title, location, startsAt, endsAt }: CalendarEvent, now: number) =>
  [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Fernquill//Lives//EN',
    'BEGIN:VEVENT',
    line('UID', id),
    `DTSTAMP:${timeOf(now)}`,
    `DTSTART:${timeOf(startsAt)}`,
    `DTEND:${timeOf(endsAt)}`,
    line('SUMMARY', title),
    line('LOCATION', location),
    'END:VEVENT',
    'END:VCALENDAR',
    '',
  ].join('\r\n')
