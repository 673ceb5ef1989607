import { expect, it } from 'vitest'
import { runs } from './runs.ts'
import { texts } from './texts.ts'

const names =
  `amount count countries countryCode currentStock date dateResume days discountLabel displayName email extraCost genus
  genuses groupId height hours id inches index last2Genuses last3Genuses last4 length link listingName listingTitle
  location maxLength message minLength minutes name names numberOfItems others place pods price rating searchTitle seconds
  shipping size species time title total type username weight width`.split(/\s+/)
const tags = ['bold', 'b', 'boldItalic', 'muted', 'red', 'green', 'y', 'ups', 'i']

const flat = (table: object, path = ''): [string, string][] =>
  Object.entries(table).flatMap(([name, entry]): [string, string][] => {
    if (typeof entry === 'object') return flat(entry, `${path}${name}:`)
    return typeof entry === 'string' ? [[path + name, entry]] : []
  })
const all = flat(texts)

const faulty = (isFaulty: (text: string, key: string) => boolean) =>
  all.filter(([key, text]) => isFaulty(text, key)).map(([key]) => key)

it('has only closed tags that screens can draw', () => {
  expect(faulty(text => runs(text).some(run => /<\/?\w+>/.test(run.text)))).toEqual([])
  expect(faulty(text => runs(text).some(run => run.tag && !tags.includes(run.tag)))).toEqual([])
})

it('has only well-formed placeholders that callers know', () => {
  const placeholder = /\{\{ ?(\w+) ?\}\}/g
  expect(faulty(text => /[{}]/.test(text.replace(placeholder, '')))).toEqual([])
  expect(faulty(text => [...text.matchAll(placeholder)].some(([, name = '']) => !names.includes(name)))).toEqual([])
})

it('has each plural beside its singular', () => {
  const keys = new Set(all.map(([key]) => key))
  expect(faulty((_, key) => key.endsWith('_plural') && !keys.has(key.replace('_plural', '')))).toEqual([])
})
