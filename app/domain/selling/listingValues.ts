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
  /** The photo that comes first: its id, or its address on this device. */
  readonly primaryPhoto?: string
}

/** The marketplace wants a title even for what has no name yet. */
export const unnamed = 'myDraft'

const layOver = (values: ListingValues, more: ListingValues): ListingValues => ({
  ...values,
  ...more,
  publicData: { ...values.publicData, ...more.publicData },
  privateData: { ...values.privateData, ...more.privateData },
})

/** The keys whose value differs from that in any of the states. */
function changedKeys(states: readonly (Data | undefined)[], now: Data = {}): Data | undefined {
  const keys = Object.keys(now).filter(key => states.some(state => !equal(state?.[key] ?? null, now[key] ?? null)))
  return keys.length > 0 ? Object.fromEntries(keys.map(key => [key, now[key] ?? null])) : undefined
}

/**
 * What a seller has changed of what their form found. The listing holds that, or what an attempt without an answer has
 * sent: a price that is typed back differs from the latter, and is sent, too.
 */
export function changesOf(
  found: ListingValues,
  now: ListingValues,
  attempts: readonly ListingValues[] = [],
): ListingValues {
  const states = [found, ...attempts.map(sent => layOver(found, sent))]
  const dataOf = (name: 'publicData' | 'privateData') => {
    const data = changedKeys(
      states.map(state => state[name]),
      now[name],
    )
    return data && { [name]: data }
  }
  const { publicData: _publicData, privateData: _privateData, ...fields } = now
  const stated = Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined))
  return {
    ...changedKeys(
      states.map(state => ({ ...state })),
      stated,
    ),
    ...dataOf('publicData'),
    ...dataOf('privateData'),
  }
}
