import type { Data } from '../../app/domain/records/records.ts'

/** Data objects change key by key; null takes a key away. */
export const mergeData = (now: Data, next: unknown): Data => {
  if (typeof next !== 'object' || next === null) return now
  const merged = { ...now, ...next }
  return Object.fromEntries(Object.entries(merged).filter(([, value]) => value !== null && value !== undefined))
}
