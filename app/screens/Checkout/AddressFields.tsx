/*
 * Renders the address inputs of a form in two stages. At first there is the autocomplete field
 * with the second street line below it; as soon as the form holds a street, the autocomplete gives
 * way to a separate input for each part. The values live in the form passed in, and this component
 * keeps just the stage.
 */
import { useState } from 'react'
import { AddressAutocompleteField } from '../../components/form/AddressAutocompleteField.tsx'
import { FormInput } from '../../components/form/FormInput.tsx'
import type { useForm } from '../../components/form/useForm.ts'
import type { DeliveryAddress } from '../../domain/address.ts'
import { t } from '../../i18n/t.ts'

interface Props {
  form: ReturnType<typeof useForm<{ readonly deliveryAddress: DeliveryAddress }, unknown>>
}

/**
 * Form path, the part that goes into the translation keys, and the autofill hint. The order here
 * is the order on screen.
 */
const parts = [
  ['deliveryAddress.street1', 'Street', 'address-line1'],
  ['deliveryAddress.street2', 'Street2', 'address-line2'],
  ['deliveryAddress.city', 'City', 'postal-address-locality'],
  ['deliveryAddress.zip', 'Zip', 'postal-code'],
  ['deliveryAddress.state', 'State', 'postal-address-region'],
  ['deliveryAddress.country', 'Country', 'country'],
] as const

/** An address is chosen first, then its parts can be put right. */
export const AddressFields = ({ form }: Props) => {
  const { street1 } = form.values.deliveryAddress
  // Goes from false to true and never back. Setting it during render makes React render again at
  // once, and the condition stops a loop. An address that is already filled in therefore opens
  // with all six fields.
  const [isChosen, setIsChosen] = useState(false)
  // The fields stay, also while the street is empty.
  if (!isChosen && street1) setIsChosen(true)

  const fields = isChosen ? parts : parts.filter(([, part]) => part === 'Street2')
  return (
    <>
      {!isChosen && (
        <AddressAutocompleteField
          {...form.address('deliveryAddress')}
          dontResetOnFocus
          typedLabel={t('screen:checkout:TypeAddress')}
          label={t('screen:checkout:DeliveryAddress')}
        />
      )}
      {fields.map(([name, part, autoComplete]) => (
        <FormInput
          key={name}
          {...form.text(name)}
          autoComplete={autoComplete}
          label={t(`screen:checkout:MyShippingAddress${part}Label`)}
          placeholder={part === 'Street' ? undefined : t(`screen:checkout:MyShippingAddress${part}Placeholder`)}
        />
      ))}
    </>
  )
}
