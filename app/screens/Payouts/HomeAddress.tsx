import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AddressAutocompleteField } from '../../components/ui/address/AddressAutocompleteField.tsx'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import type { useForm } from '../../components/ui/form/useForm.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { formatCountry } from '../../domain/countries.ts'
import type { AddressValue } from '../../domain/place.ts'
import { t } from '../../i18n/t.ts'

interface Props {
  form: ReturnType<typeof useForm<{ readonly address: AddressValue }, unknown>>
  disabled: boolean
}

const parts = [
  ['address.street1', 'Street'],
  ['address.city', 'City'],
  ['address.zip', 'Zip'],
  ['address.state', 'State'],
] as const

/** An address is chosen first, since its country says which bank details are needed; then its parts can be put right. */
export const HomeAddress = ({ form, disabled }: Props) => {
  const { country } = form.values.address
  const label = t('screen:user:HomeAddress')
  const [isOther, setIsOther] = useState(false)
  const begin = () => {
    setIsOther(true)
    form.change('address', {})
  }
  if (!country)
    return (
      <AddressAutocompleteField
        {...form.address('address')}
        label={label}
        disabledInput={disabled}
        autoFocus={isOther}
      />
    )
  return (
    <View role="group" aria-label={label}>
      <View style={styles.head}>
        <AppText p style={styles.country}>
          {formatCountry(country) ?? country}
        </AppText>
        <Tap reach={8} disabled={disabled} onPress={begin}>
          <AppText underline size={15} color={materialTheme.COLORS.PRIMARY_LIGHT}>
            {t('screen:user:OtherAddress')}
          </AppText>
        </Tap>
      </View>
      {parts.map(([name, part]) => (
        <FormInput
          key={name}
          {...form.text(name)}
          disabled={disabled}
          label={t(`screen:checkout:MyShippingAddress${part}Label`)}
          placeholder={t(`screen:checkout:MyShippingAddress${part}Placeholder`)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: BASE, marginBottom: BASE },
  country: { flex: 1 },
})
