import { expect, test } from 'vitest'
import { transit, types } from 'sharetribe-flex-sdk'
import { readTransit } from './readTransit.ts'

const many = [1, 2, 3].map(street1 => ({ street1, city: null }))

test.each<[string, unknown]>([
  [
    'records in records',
    { status: 200, data: { providerLiveFee: 3.9, name: 'Desk “4”, "~:odd"', isOn: false, list: [1, [], {}] } },
  ],
  ['names that repeat', { data: many }],
  ['texts like marks', { a: '~:a', b: '^ ', c: '~b', d: '^0', e: '["^ "]' }],
  ['typed values', { id: new types.UUID('l1'), price: new types.Money(500, 'USD'), at: new Date(5) }],
  ['a single value', null],
])('%s are read as they were written', async (_, value) => {
  for (const verbose of [false, true]) expect(await readTransit(transit.write(value, { verbose }))).toEqual(value)
})
