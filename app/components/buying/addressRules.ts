import { weakMapMemoize } from '@reduxjs/toolkit'
import { type DeliveryAddress, plainPhone } from '../../domain/address.ts'
import { formatCountry, readCountry } from '../../domain/countries.ts'
import { mistakesIn, yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'

const text = yup.string().trim()
const required = text.required(t('screen:form:RequiredField'))

/** What an order can be sent to. Sellers may ship to some countries only. */
export const addressRules = weakMapMemoize((countries: readonly string[] | undefined, phoneCountry?: string) => {
  const country = required.transform((typed?: string) => typed && readCountry(typed))
  const known = country.test('known', t('screen:checkout:UnknownCountry'), code => Boolean(formatCountry(code)))
  const message = t('screen:checkout:OnlyShippingToCountries', { countries: countries?.join(', ') ?? '' })
  return yup.object({
    deliveryAddress: yup
      .object({
        name: required,
        phone: yup
          .string()
          .default('')
          .transform(plainPhone)
          .phone(t, phoneCountry, true, t('screen:signUp:SignupFormphoneInvalid')),
        // It lacks as long as an address is typed and none is picked.
        street1: required.defined(t('screen:checkout:PickAddress')),
        street2: text,
        city: required,
        state: required,
        zip: required,
        country: countries?.length ? country.countriesMatch(countries, message) : known,
        address: text,
      })
      .noUnknown(),
  })
})

/** Whether an order can go there as it is. */
export const isSoundAddress = (deliveryAddress?: DeliveryAddress, countries?: readonly string[]) =>
  Object.keys(mistakesIn(addressRules(countries), { deliveryAddress })).length === 0
