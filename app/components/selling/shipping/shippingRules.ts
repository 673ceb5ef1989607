import { weakMapMemoize } from '@reduxjs/toolkit'
import { yup } from '../../../domain/schema.ts'
import { needsPackage, type ShippingValues } from '../../../domain/selling/shipFrom.ts'
import { t } from '../../../i18n/t.ts'

const required = yup.string().trim().required(t('screen:form:RequiredField'))

const side = required.test({
  message: t('screen:form:RequiredField'),
  // `Number` also takes "1e3" and "0x1".
  test: typed => /^[\d.]+$/.test(typed) && Number(typed) >= 0.1,
})
const packages = {
  asked: yup.object({ length: side, width: side, height: side, weight: side }),
  unasked: yup.object(),
}

/** It has no field of its own: only another pick brings it. */
const country = yup.string().trim().required(t('screen:checkout:PickAddress'))
const addresses = {
  anywhere: country,
  us: country.locationOnlyUs(t('screen:listing:ErrorCannotPostOutdoorUS')),
}

const rules = weakMapMemoize((country: keyof typeof addresses, box: keyof typeof packages) => ({
  shippingAddressFrom: yup.object({
    // It lacks as long as an address is typed and none is picked.
    street1: required.when('address', ([typed], rule) =>
      typed ? rule.defined(t('screen:checkout:PickAddress')) : rule,
    ),
    city: required,
    state: required,
    zip: required,
    country: addresses[country],
  }),
  shippingPackage: packages[box],
  ownShipping: yup.boolean().default(false),
  ownPlatformShipping: yup.boolean().default(false),
}))

/** For the schema of a form with `ShippingValues`. The same ones come back as long as they ask the same. */
export const shippingRules = (values: ShippingValues, mayShipFromAbroad: boolean) =>
  rules(mayShipFromAbroad ? 'anywhere' : 'us', needsPackage(values) ? 'asked' : 'unasked')

/** For a `TermsField`. */
export const termsRule = yup.boolean().default(false).isTrue(t('screen:form:TermsNotAccepted'))
