/*
 * Checks which parts startAddress keeps, and that phone and country come out in their plain forms.
 */
import { expect, test } from 'vitest'
import { startAddress } from './startAddress.ts'

test('a saved address goes to the seller without the point on the map', () => {
  const known = { name: 'Iris Vale', phone: '+1 555 0100', street1: '708 Maple Lane', country: 'United States' }
  // The cast hides this key from the type checker; toEqual would fail if it came through.
  const origin = { lat: 40.7, lng: -74 }
  expect(startAddress({ email: 'iris@fernquill.test' }, { ...known, origin } as typeof known)).toEqual({
    ...known,
    email: 'iris@fernquill.test',
    phone: '+15550100',
    country: 'US',
  })
})
