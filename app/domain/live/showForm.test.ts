import { expect, test } from 'vitest'
import { initiaLImagesData } from '../photoSet.ts'
import type { Listing } from '../records/records.ts'
import { copiedShow, enteredShow, showValuesOf } from './showForm.ts'

const liveDateTimestamp = Date.parse('2027-01-02T01:00:00Z')
const show = (publicData: Listing['publicData'], more: Partial<Listing> = {}): Listing => ({
  _id: 'ferns',
  id: { uuid: 'ferns' },
  metadata: {},
  title: 'Ferns',
  publicData,
  ...more,
})

test.each([
  [{ liveDate: '2027-01-02T01:00:00.000Z' }, liveDateTimestamp],
  // Other versions of the app write it otherwise, or not at all: such a show never moves to the present moment.
  [{ liveDate: '2027-01-01T20:00:00-05:00' }, liveDateTimestamp],
  [{ liveDateTimestamp }, liveDateTimestamp],
  [{}, undefined],
])('the form finds the time of a show in %j, and sends the same', (publicData, time) => {
  expect(showValuesOf(enteredShow(show(publicData))).publicData?.liveDateTimestamp).toBe(time)
})

test('a copy begins at the same time, unless that has passed, and never with the photo of another show', () => {
  const ferns = show({ liveDateTimestamp }, { images: [{ imageId: 'cover' }] })
  const copied = (now: number) => copiedShow(ferns, initiaLImagesData, now)
  expect(copied(0)).toMatchObject({ name: 'Ferns', date: '2027-01-02T01:00:00.000Z', images: initiaLImagesData })
  expect(copied(liveDateTimestamp + 60_000).date).toBe('2027-01-02T01:01:00.000Z')
})
