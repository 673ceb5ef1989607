import type { LivePresenceEntry } from './events.ts'

/** Everybody who is there, by device; visitors of the web site as one entry, which comes last. */
export function audienceOf(devices: readonly (readonly LivePresenceEntry[])[]): readonly LivePresenceEntry[] {
  const all = devices.flat()
  const people = all.filter(({ isAnonymous }) => isAnonymous === undefined)
  const visitors = all.length - people.length
  if (!visitors) return people
  const displayName = `${visitors} ${visitors === 1 ? 'visitor' : 'visitors'}`
  return [...people, { isAnonymous: true, userId: 'visitors', displayName }]
}
