import {
  type CountryCode,
  getCountryCallingCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/max'

/** A text that ends in an international number: "+", a calling code that exists, and only digits after it. */
export const rgxPhoneNumber =
  /\+(?:[17]|2[07]|3[0-469]|4[013-9]|5[1-8]|6[0-6]|8[1246]|9[0-58]|(?:2[1-689]|3[578]|42|5[09]|6[7-9]|8[035789]|9[679])\d)\d{1,14}$/

/** Countries that share a calling code share numbers too, so each is asked by its own rules. */
const isValidIn = (country: CountryCode, number: NonNullable<ReturnType<typeof parsePhoneNumberFromString>>) =>
  number.countryCallingCode === getCountryCallingCode(country) && Object.assign(number, { country }).isValid()

/**
 * Whether the text is a number of that country, in international or in national form. Without a country, any valid
 * international number will do.
 */
export function isPhoneNumber(text: string | null | undefined, countryCode?: string | null, strict = false) {
  const isKnown = countryCode?.length === 2
  const country = isKnown ? countryCode.toUpperCase() : 'IN'
  if (!text || !isSupportedCountry(country)) return false
  const number = parsePhoneNumberFromString(text, { defaultCountry: country, extract: false })
  if (!number?.isPossible()) return false
  return isKnown && strict ? isValidIn(country, number) : number.isValid()
}
