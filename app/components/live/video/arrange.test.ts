import { expect, test } from 'vitest'
import { arrange } from './arrange.ts'

const cells = (count: number, isLandscape: boolean) =>
  arrange(Array.from({ length: count }), isLandscape).map(row => row.length)

test.each([
  [0, [], []],
  [1, [1], [1]],
  [2, [1, 1], [2]],
  [3, [2, 1], [2, 1]],
  [5, [2, 2, 1], [3, 2]],
  [6, [2, 2, 2], [3, 3]],
  [7, [3, 3, 1], [3, 3, 1]],
  [10, [3, 3, 3, 1], [4, 4, 2]],
])('%i people stand in rows, upright and across', (count, upright, across) => {
  expect(cells(count, false)).toEqual(upright)
  expect(cells(count, true)).toEqual(across)
})
