import { expect, test } from 'vitest'
import { flag, id, list, moment, money, needed, number, oneOf, record, table, text, timestamp } from './shape.ts'

interface Plant {
  readonly name?: string
  readonly kind?: 'plant' | 'seed'
  readonly isRooted?: boolean
  readonly price?: { readonly amount: number; readonly currency: string }
  readonly soldAt?: string
  readonly wateredAt?: number
  readonly parents?: readonly { readonly id: string; readonly name?: string }[]
  readonly leaves?: Readonly<Record<string, number>>
}
const plant = record<Plant>({
  name: text,
  kind: oneOf('plant', 'seed'),
  isRooted: flag,
  price: money,
  soldAt: moment,
  wateredAt: timestamp,
  parents: list(record({ id: needed(id), name: text })),
  leaves: table(number),
})

const sound = {
  name: 'Hoya',
  kind: 'seed',
  isRooted: false,
  price: { amount: 500, currency: 'USD' },
  soldAt: '2027-01-01T12:00:00.000Z',
  wateredAt: 0,
  parents: [{ id: 'a', name: 'Kerrii' }, { id: 'b' }],
  leaves: { spring: 3 },
  potSize: [4],
}

test('a sound record is taken as it is, with what else it holds', () => expect(plant(sound)).toBe(sound))

test.each<[field: keyof Plant, written: unknown, taken?: unknown]>([
  ['name', {}],
  ['kind', 'stone'],
  ['isRooted', 'yes'],
  ['price', { amount: 0.5, currency: 'USD' }],
  ['soldAt', 'soon'],
  ['wateredAt', 1e300],
  ['wateredAt', { toString: 1, valueOf: 1 }],
  ['parents', 5],
  ['parents', [5, { name: 'a' }, { id: 'constructor' }, { id: 'b', name: {} }], [{ id: 'b' }]],
  ['leaves', { spring: 3, autumn: NaN }, { spring: 3 }],
])('of a record whose %s is %j all that fits is taken', (field, written, taken) =>
  expect(plant({ ...sound, [field]: written })).toEqual({ ...sound, [field]: taken }),
)

test.each([null, undefined, 5, 'text', [sound]])('%j is no record', value => expect(plant(value)).toBeUndefined())
