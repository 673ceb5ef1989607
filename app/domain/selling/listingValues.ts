import equal from 'fast-deep-equal'
import type { Money } from '../money.ts'
import type { AddressValue } from '../place.ts'
import type { ListingData, ListingPrivateData } from '../records/listingData.ts'
import type { Data } from '../records/records.ts'

/** What a seller writes of a listing. What is absent stays as it is; in the data objects null takes a key away. */
export interface ListingValues {
  readonly title?: string
  readonly description?: string
  readonly geolocation?: AddressValue['origin']
  /** An amount of 0 stands for none: the marketplace takes a missing price for an unchanged one. */
  readonly price?: Money
  readonly publicData?: ListingData
  readonly privateData?: ListingPrivateData
}

/** The marketplace wants a title even for what has no name yet. */
export const unnamed = 'myDraft'

function changedKeys(before: Data = {}, now?: Data): Data | undefined {
  if (!now) return undefined
  const keys = Object.keys({ ...before, ...now }).filter(key => !equal(before[key] ?? null, now[key] ?? null))
  return keys.length > 0 ? Object.fromEntries(keys.map(key => [key, now[key] ?? null])) : undefined
}

/** What turns a listing that holds the one into one that holds the other: undefined where they say the same. */
export function changesOf(before: ListingValues, now: ListingValues): ListingValues | undefined {
  const { publicData: _publicData, privateData: _privateData, ...fields } = now
  const changed = Object.entries(fields).filter(
    ([name, value]) => value !== undefined && !equal(value, before[name as keyof ListingValues]),
  )
  const publicData = changedKeys(before.publicData, now.publicData)
  const privateData = changedKeys(before.privateData, now.privateData)
  if (changed.length === 0 && !publicData && !privateData) return undefined
  return { ...Object.fromEntries(changed), ...(publicData && { publicData }), ...(privateData && { privateData }) }
}
