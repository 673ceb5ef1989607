// oxlint-disable-next-line no-restricted-imports -- here the rules of our own join it
import * as library from 'yup'
import { isUsername } from './accountRules.ts'
import { isAccountNumber, isPayoutIban, isRoutingNumber } from './bankAccount.ts'
import { isPhoneNumber } from './phoneNumber.ts'
import { countPhotos, initiaLImagesData } from './photoSet.ts'

type Translate = (key: 'screen:form:BadPhoneNumber', values: { countryCode: string }) => string

declare module 'yup' {
  interface StringSchema<TType, TContext, TDefault, TFlags> {
    /** A phone number of this country; of any, when it is not known. The message names the country. */
    phone(t: Translate, countryCode?: string | null, strict?: boolean, message?: string): this
    /** A country code that is in the list. */
    countriesMatch(list: readonly string[], message: string): this
    username(message: string): this
    /** An international bank account number. */
    iban(message: string): this
    /** The number of an account at a bank in the United States. */
    accountNumber(message: string): this
    /** The number of such a bank. */
    routingNumber(message: string): this
    /** The code of the United States, in any letters. */
    locationOnlyUs(message: string): this
  }
  interface ObjectSchema<TIn, TContext, TDefault, TFlags> {
    /** The photos of a listing: at least one. */
    images(message: string): this
  }
}

library.addMethod(
  library.string,
  'phone',
  function (t, countryCode, strict = false, message = 'Invalid phone number.') {
    return this.test({
      name: 'phone',
      message:
        countryCode?.length === 2
          ? t('screen:form:BadPhoneNumber', { countryCode: countryCode.toUpperCase() })
          : message,
      test: value => isPhoneNumber(value, countryCode, strict),
    })
  },
)

library.addMethod(library.string, 'countriesMatch', function (list, message) {
  return this.test({ name: 'countriesMatch', message, test: value => list.includes(value?.toUpperCase() ?? '') })
})

const rules = {
  username: isUsername,
  iban: isPayoutIban,
  accountNumber: isAccountNumber,
  routingNumber: isRoutingNumber,
  locationOnlyUs: (country?: string) => country?.toUpperCase() === 'US',
}
for (const [name, test] of Object.entries(rules))
  library.addMethod(library.string, name, function (message: string) {
    return this.test({ name, message, test })
  })

library.addMethod(library.object, 'images', function (message) {
  return this.test({ name: 'images', message, test: photos => countPhotos({ ...initiaLImagesData, ...photos }) > 0 })
})

/** Forms build their schemas with this, so that our own rules are always there. */
export const yup = library

/** What is wrong, by the path of the field. */
export type Mistakes = Readonly<Record<string, string>>

export function mistakesIn(schema: library.Schema, values: object): Mistakes {
  const mistakes: Record<string, string> = {}
  try {
    schema.validateSync(values, { abortEarly: false, disableStackTrace: true })
  } catch (error) {
    if (!library.ValidationError.isError(error)) throw error
    for (const { path = '', message } of error.inner) mistakes[path] ??= message
  }
  return mistakes
}
