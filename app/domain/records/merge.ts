import equal from 'fast-deep-equal'

export type Plain = Record<string, unknown>

/** A key-value record of no particular class; lists, dates and typed values are none. */
export const isPlainObject = (value: unknown): value is Plain => {
  if (typeof value !== 'object' || value === null) return false
  const kind = Object.getPrototypeOf(value)
  return kind === Object.prototype || kind === null
}

/** Records merge key by key at every depth, all else is replaced; what does not change stays the same object. */
export function deepMerge<T>(now: T, next: unknown): T {
  if (!isPlainObject(now) || !isPlainObject(next)) return equal(now, next) ? now : (next as T)
  let merged: Plain | undefined
  for (const key of Object.keys(next)) {
    const value = deepMerge(now[key], next[key])
    if (value !== now[key] || !(key in now)) (merged ??= { ...now })[key] = value
  }
  return (merged ?? now) as T
}

/** Lays the fields of `next` over `now`, each whole; returns `now` itself when nothing changes. */
export function shallowMerge<T extends object>(now: T, next: Partial<T>): T {
  let merged: T | undefined
  for (const key of Object.keys(next) as (keyof T)[])
    if (!(key in now) || !equal(now[key], next[key])) (merged ??= { ...now })[key] = next[key] as T[keyof T]
  return merged ?? now
}
