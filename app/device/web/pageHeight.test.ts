import { expect, it } from 'vitest'
import { heightIn } from './pageHeight.ts'

it.each([
  ['{"event":"documentHeight","documentHeight":1200}', 1200],
  ['{"event":"documentHeight","documentHeight":0}', undefined],
  ['{"event":"documentHeight","documentHeight":"1200"}', undefined],
  ['{"event":"navigation","documentHeight":1200}', undefined],
  ['not for us', undefined],
  ['null', undefined],
])('in %s finds %s', (message, height) => {
  expect(heightIn(message)).toBe(height)
})
