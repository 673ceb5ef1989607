import { expect, test } from 'vitest'
import { formatCountry, getCountryCodes } from './countries.ts'
import { genusOptions, getGenusLabel, toGenusKey } from './listings/genuses.ts'

test('genera: the eight featured ones, then all others by name, none twice', () => {
  const keys = genusOptions.map(({ key }) => key)
  const others = keys.slice(8)
  expect([keys.length, new Set(keys).size]).toEqual([2076, 2076])
  expect(keys.slice(0, 8).join()).toBe(
    'alocasia,anthurium,hoyas,monstera,philodendron,rhaphidophora,scindapsus,syngonium',
  )
  expect([others[0], others.at(-1)]).toEqual(['abeliophyllum', 'zygopetalum'])
  expect(others).toEqual([...others].sort())
  expect(keys.filter(key => !/^[a-z]{2,20}$/.test(key))).toEqual([])
})

test.each([
  ['Monstera ', 'Monstera'],
  ['io', 'Io'],
  ['hoya', undefined],
  ['', undefined],
])('the genus "%s" is called %s', (typed, label) => {
  expect(getGenusLabel(toGenusKey(typed))).toBe(label)
})

test('countries: one row a code, the United States first', () => {
  const countries = getCountryCodes()
  expect([countries.length, new Set(countries.map(({ key }) => key)).size]).toEqual([249, 249])
  expect(countries[0]).toEqual({ key: 'US', label: 'United States' })
  expect(countries.filter(({ key, label }) => !/^[A-Z]{2}$/.test(key) || label.trim() !== label)).toEqual([])
  expect(['MK', 'AX', 'XX', undefined].map(formatCountry)).toEqual([
    'North Macedonia',
    'Åland Islands',
    undefined,
    undefined,
  ])
})
