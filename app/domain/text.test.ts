import { expect, test } from 'vitest'
import { isNilOrEmpty } from './empty.ts'
import { formatLabel, truncate, urlExp } from './text.ts'

test.each([
  ['ALOCASIA', 'Alocasia'],
  [' a/b ', 'A-b'],
  ['ab', ''],
  ['', ''],
  [undefined, ''],
])('the label of %j is %j', (key, shown) => expect(formatLabel(key)).toBe(shown))

test('only names above 15 characters are shortened', () => {
  expect(truncate('fifteen letters')).toBe('fifteen letters')
  expect(truncate('sixteen letters!')).toBe('sixteen...')
})

test.each([
  ['Track it: https://www.ups.com/track?num=1Z', true],
  ['http://labels.org/1.pdf', true],
  ['www.ups.com', false],
  ['HTTPS://ups.com', false],
  ['https://localhost', false],
])('%s holds a web address: %s', (text, holdsOne) => expect(urlExp.test(text)).toBe(holdsOne))

test.each([
  [[], true],
  [[null, [], {}, '', undefined], true],
  [[null, 'a'], false],
  [[0], false],
  [[false], false],
  [[' '], false],
  [[new Date(0)], false],
  [[{ a: undefined }], false],
])('%j holds nothing: %s', (values, holdsNothing) => expect(isNilOrEmpty(...values)).toBe(holdsNothing))
