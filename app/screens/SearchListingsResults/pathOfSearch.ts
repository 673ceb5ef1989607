import { withoutNotes } from '../../domain/discovery/searchQuery.ts'
import type { Data } from '../../domain/records/records.ts'

/** Where a search stands on our site: such a link opens it again. */
export const pathOfSearch = (search: Data) => {
  const fields = Object.entries(withoutNotes(search)).filter(([, value]) => value !== undefined)
  return `/marketplace?${new URLSearchParams(fields.map(([name, value]) => [name, String(value)]))}`
}
