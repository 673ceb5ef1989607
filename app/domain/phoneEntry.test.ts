import { expect, test } from 'vitest'
import { movePhone, phoneCountries, startPhone, typePhone } from './phoneEntry.ts'

test.each<[value: string | undefined, initial: string, text: string, country: string, mended?: string]>([
  ['+14165550123', 'us', '+1 416 555 0123', 'CA'],
  // As the field itself hands it to the form.
  ['+1 416 555 0123', 'us', '+1 416 555 0123', 'CA'],
  ['2125550123', 'US', '+1 212 555 0123', 'US', '+12125550123'],
  ['07400 123456', 'GB', '+44 7400 123456', 'GB', '+447400123456'],
  [undefined, 'us', '+1', 'US', '+1'],
  ['', 'fr', '+33', 'FR', '+33'],
  // Nobody lives there, and there is no such country.
  [undefined, 'AQ', '+1', 'US', '+1'],
  [undefined, 'en', '+1', 'US', '+1'],
])('a field with %s in %s starts as %s (%s)', (value, initial, text, country, ...mended) => {
  expect(startPhone(value, initial)).toEqual([{ text, country }, ...mended])
})

/** Types one character after another at the end; "<" takes one away. */
const type = (keys: string) =>
  [...keys].reduce(
    (entry, key) => typePhone(entry, key === '<' ? entry.text.slice(0, -1) : entry.text + key),
    startPhone(undefined, 'CA')[0],
  )

test.each([
  ['', '+1', 'CA'],
  ['212', '+1 212', 'CA'],
  ['2125550123', '+1 212 555 0123', 'US'],
  ['4165550123<<<', '+1 416 555 0', 'CA'],
  ['<44', '+44', 'GB'],
  ['<442079460018', '+44 20 7946 0018', 'GB'],
  ['<<', '', 'CA'],
  // Without a "+" it is a number at home.
  ['<<4165550123', '+1 416 555 0123', 'CA'],
])('typing "%s" after +1 gives %s (%s)', (keys, text, country) => {
  expect(type(keys)).toEqual({ text, country })
})

test('a pasted number from home gets its country; a correction in the middle stays as it is typed', () => {
  const entry = typePhone({ text: '+1', country: 'US' }, '(212) 555-0123')
  expect(entry.text).toBe('+1 212 555 0123')
  expect(typePhone(entry, '+1 22 555 0123').text).toBe('+1 22 555 0123')
})

test('another country keeps the digits', () => {
  const moved = movePhone({ text: '+1 020 794', country: 'US' }, 'GB')
  expect(moved).toEqual({ text: '+44 020 794', country: 'GB' })
  // The number alone would not tell these two apart.
  expect(movePhone({ text: '+1', country: 'US' }, 'CA')).toEqual({ text: '+1', country: 'CA' })
})

test('every country that has telephones can be chosen, the United States first', () => {
  expect(phoneCountries[0]).toEqual({ key: 'US', label: 'United States', dialCode: '+1' })
  expect(phoneCountries.length).toBeGreaterThan(235)
})
