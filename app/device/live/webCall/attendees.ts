import type { PresenceState } from '../channel.ts'
import { type Attendee, attendeeOf } from './signals.ts'

type Attendees = Map<number, Attendee & { readonly key: string }>

/** Who is on a channel, by their numbers. Others may claim somebody's number: whoever had it first keeps it. */
export function readAttendees(state: PresenceState<unknown>, before: Attendees = new Map()): Attendees {
  const present = Object.entries(state).flatMap(([key, entries]) =>
    entries.flatMap(entry => {
      const attendee = attendeeOf(entry)
      return attendee ? [{ ...attendee, key }] : []
    }),
  )
  const known = present.filter(({ uid, key }) => before.get(uid)?.key === key)
  return new Map([...present, ...known].map(one => [one.uid, one]))
}
