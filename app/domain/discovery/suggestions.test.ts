/*
 * Checks how found plants become rows of suggestions, in the order genera, species, sellers. Only
 * the match levels of the first hit decide which of these groups appear; the rows themselves are
 * gathered from all hits, without repeats.
 */
import { expect, test } from 'vitest'
import { getSuggestions, type Hit } from './suggestions.ts'

type Level = 'none' | 'partial' | 'full'
/**
 * Without levels the highlight is left out altogether, which is neither `none` nor `full`, so no
 * group is dropped.
 */
const hit = (genus: string | undefined, species: string | undefined, seller: string, levels?: [Level, Level]): Hit => ({
  attributes: { publicData: { genus, species } },
  author: { id: `id-${seller}`, profile: { metadata: { username: seller } } },
  ...(levels && {
    _highlightResult: {
      attributes: { publicData: { species: { matchLevel: levels[0] } } },
      author: { profile: { metadata: { username: { matchLevel: levels[1] } } } },
    },
  }),
})
/**
 * Incomplete on purpose: a missing genus or species leaves a blank in the label, as in `Hoyas `,
 * and an empty username yields no seller row.
 */
const others = [
  hit('monstera', 'Thai Constellation', 'sage'),
  hit('hoyas', undefined, 'rowan'),
  hit(undefined, 'Aurea', ''),
]

// A species level of `none` drops the species rows. A seller level of `full` is looked at first
// and leaves sellers alone, even though the species matches fully too.
test.each<[string, [Level, Level] | undefined, string[]]>([
  ['a genus', ['none', 'none'], ['Monstera', 'Hoyas', 'rowan', 'sage']],
  [
    'a species',
    ['partial', 'partial'],
    ['Monstera', 'Hoyas', 'Monstera Thai Constellation', 'Hoyas ', ' Aurea', 'rowan', 'sage'],
  ],
  ['anything', undefined, ['Monstera', 'Hoyas', 'Monstera Thai Constellation', 'Hoyas ', ' Aurea', 'rowan', 'sage']],
  ['a seller', ['full', 'full'], ['rowan', 'sage']],
])('the first plant decides: %s was meant', (_, levels, expected) => {
  const hits = [hit('monstera', 'Thai Constellation', 'rowan', levels), ...others]
  expect(getSuggestions(hits).map(({ label }) => label)).toEqual(expected)
})

test('each opens its own search, named as the row is', () => {
  const named = (searchIdToSaveInHistory: string) => ({ displayValues: { searchIdToSaveInHistory } })
  expect(getSuggestions([hit('monstera', 'Thai Constellation', 'rowan')])).toEqual([
    { type: 'genus', key: 'monstera', label: 'Monstera', filters: { pub_genus: 'monstera', ...named('Monstera') } },
    {
      type: 'genus-species',
      key: 'monstera_Thai_Constellation',
      label: 'Monstera Thai Constellation',
      filters: { pub_genus: 'monstera', pub_species: 'Thai Constellation', ...named('Monstera Thai Constellation') },
    },
    {
      type: 'user',
      key: 'rowan',
      label: 'rowan',
      id: 'id-rowan',
      filters: { meta_sellerUsername: 'rowan', ...named('rowan') },
    },
  ])
  expect(getSuggestions([])).toEqual([])
})
