import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isWholeAddress, type ShipFromAddress } from '../../domain/shipFrom.ts'
import { t } from '../../i18n/t.ts'
import { AppText } from '../AppText.tsx'
import { AddressFields } from '../form/AddressFields.tsx'
import { SectionTitle } from '../SectionTitle.tsx'
import { Tap } from '../Tap.tsx'
import { BASE, materialTheme } from '../theme.ts'
import type { ShippingForm } from './shippingForm.ts'

const { COLORS } = materialTheme

const lineOf = ({ street1 = '', street2 = '', city, zip = '', state = '' }: ShipFromAddress) =>
  [`${street1} ${street2}`.trim(), city, zip, state].filter(Boolean).join(', ')

/** Whence the plant ships: a card with the address that is known, else its fields. */
export const ShipFromAddressBlock = ({ form }: { form: ShippingForm }) => {
  const { shippingAddressFrom } = form.values
  const address = form.address('shippingAddressFrom')
  const [isOpen, setIsOpen] = useState(false)
  const { change } = form
  // Whoever types the last missing part goes on in the field that they are in.
  const enter = useCallback(
    (name: string, value: unknown) => {
      setIsOpen(true)
      change(name, value)
    },
    [change],
  )

  if (isOpen || !isWholeAddress(shippingAddressFrom))
    return (
      <View>
        <SectionTitle size={16}>{t('screen:myListings:ShippingLabel')}</SectionTitle>
        <AddressFields
          small
          label={t('screen:listing:EditListingPresentationFormlocationlabel')}
          address={{ ...address, onChangeText: enter }}
          text={part => ({ ...form.text(`shippingAddressFrom.${part}`), onChangeText: enter })}
        />
      </View>
    )
  return (
    <View style={styles.card}>
      <AppText bold>{t('screen:myListings:QuickPayYouAreShippingFromLabel')}</AppText>
      <AppText>{lineOf(shippingAddressFrom)}</AppText>
      {address.error.address && (
        <AppText size={12} color={COLORS.ERROR} role="alert">
          {address.error.address}
        </AppText>
      )}
      <Tap style={styles.edit} reach={12} onPress={() => setIsOpen(true)}>
        <AppText underline color={COLORS.INFO}>
          {t('screen:myListings:QuickPayEditShippingAddress')}
        </AppText>
      </Tap>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: BASE / 4, padding: BASE, borderRadius: BASE / 2, backgroundColor: COLORS.GREY_LIGHT },
  edit: { alignSelf: 'flex-end' },
})
