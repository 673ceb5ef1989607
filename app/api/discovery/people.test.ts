import { expect, test } from 'vitest'
import { getPeople } from './people.ts'

const hit = (id: string, username?: string, matchLevel = 'full') => ({
  id,
  username,
  _highlightResult: { username: { matchLevel } },
})

test.each([
  ['everybody once, and nobody without a name', [hit('1', 'moss'), hit('2'), hit('1', 'moss'), hit('3', 'mo')], '1 3'],
  ['nobody where the best hit is a guess', [hit('1', 'ross', 'partial'), hit('2', 'moss')], ''],
  ['nobody where there is none', [], ''],
])('%s', (_, hits, ids) => {
  const found = getPeople(hits)
  expect(found.map(({ id }) => id).join(' ')).toBe(ids)
})
