/*
 * Shows where a plant ships from, either as a closed card or as fields. The card stands only while
 * the address is whole and nobody has opened the fields; isOpen turns true by a tap or by the
 * first typed change, and nothing here turns it back. Typed changes go through enter, which opens
 * the fields and then passes the value on to the form. Both views show errors, so a failed check
 * is seen in either.
 */
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isWholeAddress, type ShipFromAddress } from '../../../domain/selling/shipFrom.ts'
import { t } from '../../../i18n/t.ts'
import { AddressFields } from '../../ui/address/AddressFields.tsx'
import { memoPart } from '../../ui/form/memoPart.ts'
import { Tap } from '../../ui/Tap.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import type { ShippingForm } from './shippingForm.ts'

const { COLORS } = materialTheme

/**
 * Empty street lines are left out, but not the other parts: '1 Fern Way' without a second line
 * gives '1 Fern Way, Portland, 97209, OR', whereas an empty city would leave two commas in a row.
 * The card only shows whole addresses.
 */
const lineOf = ({ street1, street2, city, zip, state }: ShipFromAddress) =>
  [[street1, street2].filter(Boolean).join(' '), city, zip, state].join(', ')

/** Whence a plant ships: a card with the address that is known, else its fields. */
export const ShipFromAddressBlock = memoPart(['shippingAddressFrom'], ({ form }: { form: ShippingForm }) => {
  const { values, errors, change } = form
  const address = form.address('shippingAddressFrom')
  const [isOpen, setIsOpen] = useState(false)
  // Whoever types the last missing part stays in the field that they are in.
  const enter = useCallback(
    (name: string, value: unknown) => {
      // If only the zip is missing, typing '9' can make the address whole. Without this the card
      // would replace the fields after that one character.
      setIsOpen(true)
      change(name, value)
    },
    [change],
  )

  if (isOpen || !isWholeAddress(values.shippingAddressFrom))
    return (
      <View>
        <AppText bold size={16} role="heading" style={styles.title}>
          {t('screen:myListings:ShippingLabel')}
        </AppText>
        <AddressFields
          small
          label={t('screen:listing:EditListingPresentationFormlocationlabel')}
          anotherLabel={t('screen:myListings:AnotherShippingAddress')}
          address={{ ...address, onChangeText: enter }}
          text={part => {
            // An error of the street itself goes first; that of the country takes its place only
            // when the street has none.
            const field = form.text(`shippingAddressFrom.${part}`)
            // The country has no field of its own.
            const error = field.error ?? (part === 'street1' ? errors['shippingAddressFrom.country'] : undefined)
            // The spread has to come first, so that the chosen error and enter replace what
            // form.text supplied.
            return { ...field, error, onChangeText: enter }
          }}
        />
      </View>
    )
  return (
    <View style={styles.card}>
      <AppText bold>{t('screen:myListings:QuickPayYouAreShippingFromLabel')}</AppText>
      <AppText>{lineOf(values.shippingAddressFrom)}</AppText>
      {address.error.address && (
        <AppText size={12} color={COLORS.ERROR} role="alert" aria-live="polite">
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
})

const styles = StyleSheet.create({
  title: { marginBottom: BASE / 2 },
  card: { gap: BASE / 4, padding: BASE, borderRadius: BASE / 2, backgroundColor: COLORS.GREY_LIGHT },
  edit: { alignSelf: 'flex-end' },
})
