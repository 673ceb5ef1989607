/*
 * Begins with a search field and the second street line, and swaps the search for the full set of
 * fields once the address has a street. The values stay with the form, which hands in the address
 * as a whole and, through text, each part.
 */
import { useState } from 'react'
import { t } from '../../i18n/t.ts'
import { AddressAutocompleteField } from './AddressAutocompleteField.tsx'
import { FormInput, type FormInputProps } from './FormInput.tsx'

type Part = 'street1' | 'street2' | 'city' | 'zip' | 'state' | 'country'

interface Props {
  label: string
  /** As `useForm` has them: the address as a whole, and its parts. */
  address: Omit<React.ComponentProps<typeof AddressAutocompleteField>, 'label'>
  text: (part: Part) => Pick<FormInputProps, 'name' | 'error' | 'value' | 'onChangeText'>
  small?: boolean
}

/**
 * Each row holds the part, the piece of its translation keys and the autofill hint: 'City' gives
 * MyShippingAddressCityLabel. Their order is that on the page.
 */
const parts = [
  ['street1', 'Street', 'address-line1'],
  ['street2', 'Street2', 'address-line2'],
  ['city', 'City', 'postal-address-locality'],
  ['zip', 'Zip', 'postal-code'],
  ['state', 'State', 'postal-address-region'],
  ['country', 'Country', 'country'],
] as const

/** An address is chosen first, then its parts can be put right. */
export const AddressFields = ({ label, address, text, small }: Props) => {
  // Set while rendering, so React draws again before the search field shows for an address that is
  // already filled. The check of isChosen keeps that from going on forever.
  const [isChosen, setIsChosen] = useState(false)
  // The fields stay, also while the street is empty.
  if (!isChosen && address.value?.street1) setIsChosen(true)

  const fields = isChosen ? parts : parts.filter(([part]) => part === 'street2')
  return (
    <>
      {!isChosen && (
        <AddressAutocompleteField
          {...address}
          dontResetOnFocus
          typedLabel={t('screen:checkout:TypeAddress')}
          label={label}
        />
      )}
      {fields.map(([part, name, autoComplete]) => (
        <FormInput
          key={part}
          {...text(part)}
          small={small}
          autoComplete={autoComplete}
          label={t(`screen:checkout:MyShippingAddress${name}Label`)}
          placeholder={part === 'street1' ? undefined : t(`screen:checkout:MyShippingAddress${name}Placeholder`)}
        />
      ))}
    </>
  )
}
