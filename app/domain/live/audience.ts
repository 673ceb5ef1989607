import type { LivePresenceEntry } from './events.ts'

/** Everybody who is there, once however many devices they have; visitors of the web site as one entry, which comes last. */
export function audienceOf(devices: readonly (readonly LivePresenceEntry[])[]): readonly LivePresenceEntry[] {
  const all = devices.flat()
  const named = all.filter(({ isAnonymous }) => isAnonymous === undefined)
  const people = [...new Map(named.map(one => [one.userId, one])).values()]
  const visitors = all.length - named.length
  if (!visitors) return people
  const displayName = `${visitors} ${visitors === 1 ? 'visitor' : 'visitors'}`
  return [...people, { isAnonymous: true, userId: 'visitors', displayName }]
}
