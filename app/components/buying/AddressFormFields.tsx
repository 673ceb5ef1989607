import { useEffect, useEffectEvent } from 'react'
import { t } from '../../i18n/t.ts'
import { AddressFields } from '../ui/address/AddressFields.tsx'
import { FormInput } from '../ui/form/FormInput.tsx'
import { PhoneInputField } from '../ui/form/PhoneInputField.tsx'
import type { useAddressForm } from './useAddressForm.ts'

/** A saved address says at once what is wrong with it. */
export const AddressFormFields = ({ form, phone, typedCountry }: Omit<ReturnType<typeof useAddressForm>, 'submit'>) => {
  const tell = useEffectEvent(() => form.stored.deliveryAddress.street1 && form.check())
  useEffect(() => void tell(), [])
  return (
    <>
      <AddressFields
        label={t('screen:checkout:DeliveryAddress')}
        address={form.address('deliveryAddress')}
        text={part => form.text(`deliveryAddress.${part}`)}
        typedCountry={typedCountry}
      />
      <FormInput
        {...form.text('deliveryAddress.name')}
        label={t('screen:checkout:Name')}
        placeholder={t('screen:checkout:NamePlaceholder')}
        textContentType="name"
      />
      <PhoneInputField
        {...phone}
        label={t('screen:checkout:Phone')}
        placeholder={t('screen:signUp:SignupFormphonePlaceholder')}
      />
    </>
  )
}
