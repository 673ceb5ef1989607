import { deepMerge, shallowMerge } from './merge.ts'
import type { User } from './records.ts'

export type Table<T> = Readonly<Record<string, T>>

type Patch<T> = T extends readonly unknown[] | Date
  ? T
  : T extends object
    ? { readonly [K in keyof T]?: Patch<T[K]> }
    : T

/** The records of one kind with one of them changed, at any depth. */
export const deepMergeEntities = <T>(records: Table<T>, id: string, values: Patch<T>) =>
  deepMerge(records, { [id]: values })

/**
 * Lays the fields that an answer carried over the records it names, each field whole, so that what was removed from
 * it goes. The table is copied once, and only when something changed.
 */
export function mergeRecords<T extends object, Next extends Partial<T>>(
  now: Table<T>,
  next: Table<Next>,
  merge = (record: T | undefined, fields: Next) => (record ? shallowMerge<T>(record, fields) : (fields as object as T)),
): Table<T> {
  let merged: Record<string, T> | undefined
  for (const [id, fields] of Object.entries(next)) {
    const record = merge(now[id], fields)
    if (record !== now[id]) (merged ??= { ...now })[id] = record
  }
  return merged ?? now
}

/** The account is closed, by whomever: what may still be known of the person is shown no more. */
export const isGone = (user?: Pick<User, 'banned' | 'deleted'>) => Boolean(user?.banned || user?.deleted)

export const userDisplayName = (user: Pick<User, 'banned' | 'displayName'> | undefined, bannedName: string) =>
  user?.banned ? bannedName : (user?.displayName ?? '')
