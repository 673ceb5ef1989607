import {
  AsYouType,
  type CountryCode,
  getCountryCallingCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/max'
// By its other name, `max/metadata`, the whole table would be in the app twice.
import metadata from 'libphonenumber-js/metadata.max'
import { getCountryCodes } from './countries.ts'
import { isTypedAtEnd } from './isTypedAtEnd.ts'
import { rgxPhoneNumber } from './phoneNumber.ts'

/** What a phone field shows: an international number, and the country it is in. */
export interface PhoneEntry {
  readonly text: string
  readonly country: CountryCode
}

/** Uninhabited places have no telephones. */
export const phoneCountries = getCountryCodes().flatMap(({ key, label }) =>
  isSupportedCountry(key) ? [{ key, label, dialCode: `+${getCountryCallingCode(key)}` }] : [],
)

/** A country that cannot be chosen counts as the United States. */
const known = (country: string): CountryCode =>
  phoneCountries.find(({ key }) => key === country.toUpperCase())?.key ?? 'US'

/** A number as people write it at home, with its country in front. */
const international = (text: string, country: CountryCode) =>
  parsePhoneNumberFromString(text, country)?.number ?? `+${getCountryCallingCode(country)}${text.replace(/\D/g, '')}`

/** The text set in groups. Until it tells the country, the one before stays, if it has the same code. */
function read(text: string, before: CountryCode): PhoneEntry {
  const typing = new AsYouType()
  const grouped = typing.input(text)
  const code = typing.getCallingCode()
  const isAsBefore = !code || code === getCountryCallingCode(before)
  const country = typing.getCountry() ?? (isAsBefore ? before : metadata.country_calling_codes[code]?.[0])
  return { text: grouped, country: country ?? before }
}

/** How a field starts, and the number as the form should have it when it came without its country. */
export function startPhone(value: string | undefined, initialCountry: string): [PhoneEntry, mended?: string] {
  const plain = value?.replace(/[\s().-]/g, '') ?? ''
  const country = known(initialCountry)
  if (rgxPhoneNumber.test(plain)) return [read(plain, country)]
  const mended = international(plain, country)
  return [read(mended, country), mended]
}

export function typePhone(before: PhoneEntry, typed: string): PhoneEntry {
  const next = read(typed && !typed.startsWith('+') ? international(typed, before.country) : typed, before.country)
  return isTypedAtEnd(before.text, typed) || !typed.startsWith('+') ? next : { ...next, text: typed }
}

/** Another country for the digits that are there. */
export function movePhone(before: PhoneEntry, country: CountryCode): PhoneEntry {
  const digits = before.text.replace(/\D/g, '').slice(getCountryCallingCode(before.country).length)
  return { ...read(`+${getCountryCallingCode(country)}${digits}`, country), country }
}
