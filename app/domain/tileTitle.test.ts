import { expect, test } from 'vitest'
import { getTileTitle } from './tileTitle.ts'

test.each([
  ['Monstera deliciosa albo variegata 🌱', false, 'Monstera', 'deliciosa albo varie... 🌱'],
  ['Monstera deliciosa albo variegata 🌱', true, 'Monstera', 'deliciosa albo varie...'],
  ['Hoya twenty letters long! 🌱', false, 'Hoya', 'twenty letters long! 🌱'],
  ['Monstera 🌱', false, 'Monstera', ' 🌱'],
  ['Monstera deliciosa', true, 'Monstera', 'deliciosa'],
  [undefined, true, '', ''],
])('%s, verified: %s', (title, isVerified, first, rest) =>
  expect(getTileTitle(title, isVerified)).toEqual({ first, rest }),
)
