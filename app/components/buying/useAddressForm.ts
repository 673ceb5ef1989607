import { useState } from 'react'
import { type DeliveryAddress, lineOf } from '../../domain/address.ts'
import { getPhoneNumberCountryCodeByLang } from '../../domain/countries.ts'
import { startPhone } from '../../domain/phoneEntry.ts'
import { getDefaultLang } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserCountry } from '../../store/users/currentUserSelectors.ts'
import { useForm } from '../ui/form/useForm.ts'
import { addressRules } from './addressRules.ts'

/** Where the plants go, and who takes them there: `AddressFormFields` draws them. Sellers may ship to some countries only. */
export function useAddressForm(start: DeliveryAddress, countries?: readonly string[]) {
  const country = useSelector(selectCurrentUserCountry) as string | undefined
  const atHome = country ?? getPhoneNumberCountryCodeByLang(getDefaultLang())
  const [chosenCountry, onChangeCountryCode] = useState<string>()
  // A number that is known may be from anywhere.
  const phoneCountry = chosenCountry ?? (country || start.phone ? undefined : atHome)
  const form = useForm({ schema: addressRules(countries, phoneCountry), initial: { deliveryAddress: start } })
  return {
    form,
    /** An address that is not among the suggestions is most likely in the country of the phone. */
    typedCountry: chosenCountry ?? startPhone(start.phone, atHome)[0].country,
    phone: { ...form.value('deliveryAddress.phone'), initialCountry: country, onChangeCountryCode },
    submit: (send: (address: DeliveryAddress) => void) =>
      form.submit(({ deliveryAddress }) =>
        send({ ...deliveryAddress, address: lineOf(deliveryAddress), email: start.email }),
      ),
  }
}
