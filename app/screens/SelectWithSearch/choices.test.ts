import { expect, test } from 'vitest'
import { choicesFor } from './choices.ts'

const items = [
  { key: 1, label: 'Hoya' },
  { key: 2, label: 'HOYELLA' },
  { key: 3, label: '' },
  { key: 4, label: 'Curaçao palm' },
]

test.each<[typed: string, found: unknown[], offered?: string]>([
  ['', [1, 2, 4]],
  ['  ', [1, 2, 4]],
  ['hoyella', [2]],
  [' hoy ', [1, 2], 'hoy'],
  ['curacao', [4], 'curacao'],
  ['Fern', [], 'Fern'],
])('“%s” finds %j and offers %s', (typed, found, offered) => {
  const rows = choicesFor(items, typed, true)
  const own = offered === undefined ? [] : [{ key: offered, label: offered, isToSet: true }]
  expect(rows.slice(0, found.length).map(({ key }) => key)).toEqual(found)
  expect(rows.slice(found.length)).toEqual(own)
  expect(choicesFor(items, typed)).toHaveLength(found.length)
})
