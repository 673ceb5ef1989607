import { useCallback, useEffect, useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { leadOn } from '../../../device/input/leadTo'
import type { AddressValue } from '../../../domain/place.ts'
import { t } from '../../../i18n/t.ts'
import { FormInput, type FormInputProps } from '../form/FormInput.tsx'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { materialTheme } from '../theme.ts'
import { AddressAutocompleteField } from './AddressAutocompleteField.tsx'

type Part = 'street1' | 'street2' | 'city' | 'zip' | 'state' | 'country'

interface Props {
  label: string
  /** As `useForm` has them: the address as a whole, and its parts. */
  address: Omit<React.ComponentProps<typeof AddressAutocompleteField>, 'label'>
  text: (part: Part) => Pick<FormInputProps, 'name' | 'error' | 'value' | 'onChangeText'>
  /** Only a place that was found will do, since its position counts: this is what leads to another one. */
  anotherLabel?: string
  /** With which an address begins that is not among the suggestions. */
  typedCountry?: string
  small?: boolean
}

const parts = [
  ['street1', 'Street', 'streetAddressLine1'],
  ['street2', 'Street2', 'streetAddressLine2'],
  ['city', 'City', 'addressCity'],
  ['zip', 'Zip', 'postalCode'],
  ['state', 'State', 'addressState'],
  ['country', 'Country', 'countryName'],
] as const

/** An address is chosen first, then its parts can be put right. */
export const AddressFields = ({ label, address, text, anotherLabel, typedCountry, small }: Props) => {
  const { value, onChangeText } = address
  const [isChosen, setIsChosen] = useState(false)
  /** It stays until another one is found. */
  const [replaced, setReplaced] = useState<AddressValue>()
  const isKnown = value?.street1 && (!anotherLabel || value.country)
  // The fields stay, also while the street is empty.
  if (!isChosen && isKnown && (!replaced || value.address !== replaced.address)) setIsChosen(true)

  const first = useRef<React.ComponentRef<typeof TextInput>>(null)
  const isPicked = useRef(false)
  const pick = useCallback(
    (name: string, place: AddressValue) => {
      isPicked.current = Boolean(place.street1)
      onChangeText(name, place)
    },
    [onChangeText],
  )
  useEffect(() => {
    if (isChosen && isPicked.current && first.current) leadOn(first.current)
  }, [isChosen])

  const asked = anotherLabel ? parts.filter(([part]) => part !== 'country') : parts
  const fields = isChosen ? asked : parts.filter(([part]) => part === 'street2')
  return (
    <>
      {!isChosen && (
        <AddressAutocompleteField
          {...address}
          onChangeText={pick}
          dontResetOnFocus={!replaced}
          autoFocus={Boolean(replaced)}
          typedLabel={anotherLabel ? undefined : t('screen:checkout:TypeAddress')}
          typedCountry={typedCountry}
          label={label}
        />
      )}
      {fields.map(([part, name, textContentType]) => (
        <FormInput
          key={part}
          {...text(part)}
          ref={part === 'street1' ? first : undefined}
          small={small}
          textContentType={textContentType}
          label={t(`screen:checkout:MyShippingAddress${name}Label`)}
          placeholder={part === 'street1' ? undefined : t(`screen:checkout:MyShippingAddress${name}Placeholder`)}
        />
      ))}
      {isChosen && anotherLabel && (
        <Tap
          reach={12}
          onPress={() => {
            setReplaced(value)
            setIsChosen(false)
          }}
        >
          <AppText underline color={materialTheme.COLORS.INFO}>
            {anotherLabel}
          </AppText>
        </Tap>
      )}
    </>
  )
}
