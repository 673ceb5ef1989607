/*
 * Runs splitMyListings on one listing per case and checks which of the two lists, if either, gets
 * its id.
 */
import { expect, test } from 'vitest'
import type { Listing } from '../records/records.ts'
import { splitMyListings } from './myListings.ts'

test.each<[string, Partial<Listing>, 'drafts' | 'published' | undefined]>([
  ['a plant on sale', { state: 'published' }, 'published'],
  ['one that was closed', { state: 'closed' }, 'published'],
  ['a draft', { state: 'draft' }, 'drafts'],
  ['a discarded draft', { state: 'draft', deleted: true }, undefined],
  ['an invoice', { publicData: { isPrivate: true } }, undefined],
  ['a live show', { publicData: { type: 'live' } }, undefined],
  ['a plant of a show', { publicData: { type: 'sell', liveId: 'show' } }, undefined],
])('%s is among: %3$s', (_, values, list) => {
  // The empty `publicData` has to be there: the filter destructures it, and not every case brings
  // its own.
  const listing: Listing = { _id: 'a', id: { uuid: 'a' }, publicData: {}, metadata: {}, ...values }
  // No record in the table belongs to 'gone', so such an id must be skipped.
  const { drafts, published } = splitMyListings(['gone', 'a'], { a: listing })
  expect({ drafts, published }).toEqual({ drafts: [], published: [], ...(list && { [list]: ['a'] }) })
})
