/*
 * Checks how a title is split into its first word and a shortened rest, with the plant mark left
 * out for verified sellers.
 */
import { expect, test } from 'vitest'
import { getTileTitle } from './tileTitle.ts'

// Twenty letters stay whole; only a longer rest is cut and gets dots.
test.each([
  ['Monstera deliciosa albo variegata 🌱', false, 'Monstera', 'deliciosa albo varie...\u00a0🌱'],
  ['Monstera deliciosa albo variegata 🌱', true, 'Monstera', 'deliciosa albo varie...'],
  ['Hoya twenty letters long! 🌱', false, 'Hoya', 'twenty letters long!\u00a0🌱'],
  ['Monstera 🌱', false, 'Monstera', '\u00a0🌱'],
  ['Monstera deliciosa', true, 'Monstera', 'deliciosa'],
  [undefined, true, '', ''],
])('%s, verified: %s', (title, isVerified, first, rest) =>
  expect(getTileTitle(title, isVerified)).toEqual({ first, rest }),
)
