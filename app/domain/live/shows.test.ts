import { expect, test } from 'vitest'
import { airTimeAfter } from './airTime.ts'
import type { LiveListingEvent } from './events.ts'
import { isCurrentlyLive, isOverLive, isPastLive } from './isLive.ts'
import { getLiveListingDesc } from './listingDesc.ts'
import { changesOfPlant, withEdit } from './nextRecord.ts'
import { getIsSoldOut } from './plantState.ts'
import { getLiveListingValues } from './plantValues.ts'
import { withChanges } from './withChanges.ts'

const second = 1000

test('time on air grows with each sign, by stays, and nobody adds to that of another device', () => {
  const start = airTimeAfter({}, { at: 0, startAt: 0, deviceId: 'phone' })
  expect(start).toMatchObject({ liveTimeHistory: [{ startAt: 0, deviceId: 'phone' }], totalTime: 0 })
  const later = airTimeAfter(start, { at: 60 * second, startAt: 0, deviceId: 'phone' })
  const again = airTimeAfter(later, { at: 100 * second, startAt: 100 * second, deviceId: 'tablet' })
  expect([later.totalTime, again.totalTime]).toEqual([60, 60])
  const left = airTimeAfter(again, { at: 130 * second, startAt: 100 * second, deviceId: 'tablet', hasLeft: true })
  expect(left).toMatchObject({
    liveAt: 130 * second,
    liveAtWith: null,
    totalTime: 90,
    liveTimeHistory: [{ lastAt: 60 * second }, { lastAt: 130 * second, deviceId: 'tablet' }],
  })
})

test.each([
  [0, {}],
  [12, { audience: 12 }],
  [20, { audience: 20, audienceMax: 20 }],
])('an audience of %i, where 15 was the most, writes %o', (audience, written) => {
  const { audience: now, audienceMax } = airTimeAfter({ audienceMax: 15 }, { at: 1, audience })
  expect({ audience: now, audienceMax }).toEqual({ audience: undefined, audienceMax: undefined, ...written })
})

test('a show is live for two minutes after its last sign, unless it is finished', () => {
  const isLive = (publicData: object, now: number) => isCurrentlyLive({ publicData }, now * second)
  expect(isLive({ liveAt: second }, 120)).toBe(true)
  expect(isLive({ liveAt: second }, 121)).toBe(false)
  expect(isLive({ liveAt: second, isFinished: true }, 2)).toBe(false)
  expect(isLive({}, 2)).toBe(false)
})

test('a show is past an hour after the time for which it was planned', () => {
  const isPast = (publicData: object, minutes: number) => isPastLive({ publicData }, minutes * 60 * second)
  const liveDate = '1970-01-01T00:00:00Z'
  expect([isPast({ liveDate }, 59), isPast({ liveDate }, 61), isPast({}, 61)]).toEqual([false, true, false])
})

test('a show is filed away when it is finished, or after a day on which nobody began it', () => {
  const isOver = (show: object, hours: number) =>
    isOverLive({ liveDate: '1970-01-01T00:00:00Z', ...show }, hours * 3600 * second)
  expect([isOver({}, 23), isOver({}, 25), isOver({ isLive: true }, 25)]).toEqual([false, true, false])
  expect([isOver({ isFinished: true }, -5), isOver({ liveDate: undefined }, 25)]).toEqual([true, false])
})

test.each<[string, boolean, Partial<LiveListingEvent>]>([
  ['qty\u00a03', false, { quantity: 3 }],
  ['qty\u00a00', true, { quantity: 0 }],
  ['• Auction • 01:30\u00a0Timer', false, { quantity: 1, isAuction: true, auctionTimer: 90, finishedAt: 11 }],
  ['• Auction • 04:00\u00a0Timer', true, { quantity: 1, isAuction: true, auctionTimer: 240, finishedAt: 9 }],
  ['• Auction • 00:00\u00a0Timer', false, { quantity: 1, isAuction: true }],
])('a plant reads “%s”; sold out or closed: %s', (desc, isSoldOut, plant) => {
  expect([getLiveListingDesc(plant), getIsSoldOut(plant, 10)]).toEqual([desc, isSoldOut])
})

test('the first word of a label is the genus; what is not known is left out, so that an edit keeps it', () => {
  const values = (label: string) => getLiveListingValues({ liveId: 'v', label, amount: 2500, quantity: 1 })
  expect(values('Monstera deliciosa Thai')).toMatchObject({
    title: 'Monstera deliciosa Thai 🌱',
    publicData: { genus: 'monstera', species: 'deliciosa Thai' },
  })
  const { title, publicData, ...others } = values('Hoya')
  expect([title, publicData.species]).toEqual(['Hoya 🌱', ''])
  expect(publicData).not.toHaveProperty('shippingPackage')
  expect(others).not.toHaveProperty('privateData')
})

test('an edit tells what its host has changed, and leaves the rest as others have it by now', () => {
  const found = {
    liveId: 'v',
    label: 'Hoya kerrii',
    amount: 2000,
    quantity: 2,
    type: 'sell',
    auctionTimer: '60',
  } as const
  const edit = changesOfPlant(found, { ...found, label: 'Hoya', amount: 1500 })
  const known = {
    listingId: 'a',
    title: 'Hoya kerrii 🌱',
    price: 2000,
    quantity: 1,
    isAuction: false,
    auctionTimer: 90,
  }
  expect(withEdit(known, edit)).toEqual({ ...known, title: 'Hoya 🌱', price: 1500 })
})

test('a late answer brings nothing back that was taken out since, and loses nothing that was added', () => {
  expect(withChanges(['a', 'b', 'c'], ['a', 'b'], ['new', 'a'])).toEqual(['new', 'a', 'c'])
})
