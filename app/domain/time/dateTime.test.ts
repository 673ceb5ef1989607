import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getBookingDate, getDisplayDates } from '../orders/orderDates.ts'
import { dateTime, dateTimeInUserZone, formatFullDate, getTimestamp } from './dateTime.ts'
import { getHoursOptions, getMinutesOptions } from './timeOptions.ts'

beforeEach(() => void vi.stubEnv('TZ', 'America/New_York'))
afterEach(() => void vi.unstubAllEnvs())

test('times are in UTC until they are shown', () => {
  const summer = Date.parse('2026-07-11T02:07:00Z')
  expect(dateTime(summer).format('ddd h a')).toBe('Sat 2 am')
  expect(dateTimeInUserZone(summer).format('ddd h a')).toBe('Fri 10 pm')
  expect(getTimestamp('2026-07-11T02:07:00')).toBe(summer)
  expect(formatFullDate('1986-09-05T00:30:00Z')).toBe('Thu, Sep 4, 1986 8:30 PM')
  expect([formatFullDate(null), getTimestamp(''), getTimestamp(0)]).toEqual(['', null, 0])
})

test.each([
  ['today', '2026-07-10T12:00', 10, { hours: '10 am', minutes: '15' }],
  ['the next hour of today', '2026-07-10T12:00', 11, { hours: '10 am', minutes: '00' }],
  ['tomorrow', '2026-07-11T12:00', 10, { hours: '12 am', minutes: '00' }],
])('what can be picked at 10:07 for %s', (_, noon, hour, first) => {
  const now = Date.parse('2026-07-10T10:07:00-04:00')
  const day = dateTimeInUserZone(new Date(noon))
  const hours = getHoursOptions(day, now)
  const minutes = getMinutesOptions(day, hour, now)
  expect({ hours: hours[0]?.label, minutes: minutes[0]?.label }).toEqual(first)
  expect([hours.at(-1), minutes.at(-1)]).toEqual([
    { label: '11 pm', value: 23 },
    { label: '55', value: 55 },
  ])
  expect(new Set(hours.map(({ label }) => label)).size).toBe(24 - hours[0]!.value)
})

test('no hour is offered that the clocks skip', () => {
  const day = dateTime('2027-03-14')
  const labels = getHoursOptions(day, Date.parse('2027-03-01')).map(({ label }) => label)
  expect(labels.slice(0, 3)).toEqual(['12 am', '1 am', '3 am'])
  expect(labels).toHaveLength(23)
})

test('in the last minutes of the evening today is still today', () => {
  const now = Date.parse('2026-07-10T23:30:00-04:00')
  expect(getHoursOptions(dateTimeInUserZone(now), now)).toEqual([{ label: '11 pm', value: 23 }])
})

test.each([
  ['2026-07-10T09:30:00.000Z', '2026-07-10T09:00:00.000Z', '2026-07-10T13:00:00.000Z'],
  ['2026-07-10T13:30:00.000Z', '2026-07-10T09:00:00.000Z', '2026-07-10T13:00:00.000Z'],
  ['2026-07-10T14:00:00.000Z', '2026-07-10T14:00:00.000Z', '2026-07-10T18:00:00.000Z'],
  ['2026-07-10T20:30:00.000Z', '2026-07-10T20:00:00.000Z', '2026-07-11T00:00:00.000Z'],
])('an order that starts at %s shows %s to %s', (booked, start, end) => {
  const booking = { start: booked, end: booked }
  expect(getDisplayDates(true, {}, booking)).toEqual({ start, end })
  expect(getDisplayDates(true, { start: 'stored' }, booking)).toEqual({ start: 'stored' })
  expect(getDisplayDates(false, { start: 'stored' }, booking)).toBe(booking)
})

test.each([
  ['2026-01-01T05:30:00Z', 'Thu Jan 1'],
  ['2026-01-01T04:30:00Z', 'Wed Dec 31, 2025'],
  [undefined, 'screen:form:SelectDatePlaceholder'],
])('the order date %s reads "%s"', (date, text) => {
  expect(getBookingDate(key => key, date, Date.parse('2026-07-10T12:00:00Z'))).toBe(text)
})
