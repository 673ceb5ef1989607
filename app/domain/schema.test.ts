import { expect, test } from 'vitest'
import { t } from '../i18n/t.ts'
import { rgxPhoneNumber } from './phoneNumber.ts'
import { yup } from './schema.ts'

const problem = async (schema: { validate(value: unknown): Promise<unknown> }, value: unknown) =>
  schema.validate(value).then(
    () => '',
    (error: Error) => error.message,
  )
const strictly = (country?: string) => yup.string().phone(t, country, true, 'No number')

test.each<[country: string | undefined, text: string | undefined, problem: string]>([
  ['US', '+1 212 555 0123', ''],
  ['us', '(212) 555-0123', ''],
  ['us', '+1 416 555 0123', 'Please enter a valid US phone number'],
  ['US', '+1 212 155 0123', 'Please enter a valid US phone number'],
  ['US', '+44 7400 123456', 'Please enter a valid US phone number'],
  ['US', 'call 212 555 0123', 'Please enter a valid US phone number'],
  ['US', undefined, 'Please enter a valid US phone number'],
  ['CA', '+1 800 555 0199', ''],
  ['GB', '07400 123456', ''],
  // As long as a number may be, but none that exists.
  ['DE', '123456', 'Please enter a valid DE phone number'],
  [undefined, '+44 7400 123456', ''],
  ['USA', '+1 212 555 0123', ''],
  // Without a known country, a national number is read as Indian.
  ['USA', '98765 43210', ''],
  ['USA', '020 7946 001', 'No number'],
  [undefined, '', 'No number'],
])('in %s the phone number %s: "%s"', async (country, text, expected) => {
  expect(await problem(strictly(country), text)).toBe(expected)
})

test.each([
  ['us', ''],
  ['FR', 'Not there'],
  ['', 'Not there'],
  [undefined, 'Not there'],
])('shipping to US and CA allows %s: "%s"', async (code, expected) => {
  expect(await problem(yup.string().countriesMatch(['US', 'CA'], 'Not there'), code)).toBe(expected)
})

test.each([
  ['joe', true],
  ['john-doe2', true],
  ['a.b_c-d.e_f-g.h_i-20', true],
  ['jo', false],
  ['a.b_c-d.e_f-g.h_i-210', false],
  ['john.doe_', false],
  ['fougère', false],
  ['fern\n', false],
  [undefined, false],
])('%j can be a username: %s', async (name, expected) => {
  expect(await problem(yup.string().username('Wrong'), name)).toBe(expected ? '' : 'Wrong')
})

test.each([
  ['+442079460018', true],
  ['phone: +442079460018', true],
  ['+12', true],
  ['+20', false],
  ['+44 20 7946 0018', false],
  ['+9991', true],
  ['+8101', true],
  ['+8011', true],
  ['2125550123', false],
  ['+12125550123456789', false],
])('%s carries an international prefix: %s', (text, expected) => {
  expect(rgxPhoneNumber.test(text)).toBe(expected)
})

test.each([
  [{ selectedPhotos: ['stored'], photosToAdd: [] }, true],
  [{ selectedPhotos: [], photosToAdd: [{ uri: 'new' }] }, true],
  [{ selectedPhotos: [], photosToAdd: [] }, false],
  [undefined, false],
])('%j are photos enough: %s', async (photos, expected) => {
  expect(await problem(yup.object().images('Wrong'), photos)).toBe(expected ? '' : 'Wrong')
})
