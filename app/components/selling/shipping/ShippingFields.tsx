/*
 * Joins the address, the choice of who ships and the box into one part of a form. The way worked
 * out from the values decides about the lower half: for 'pickUp' the reminder, the tip and the
 * package fields are left out. The values live in the form alone; changes go there, and
 * shippingNames tells memoPart which of them matter here.
 */
import { StyleSheet, View } from 'react-native'
import { getShippingWay, isFromAbroad } from '../../../domain/selling/shipFrom.ts'
import { memoPart } from '../../ui/form/memoPart.ts'
import { RichText } from '../../ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { PackageFields } from './PackageFields.tsx'
import { ShipFromAddressBlock } from './ShipFromAddressBlock.tsx'
import { ShippingChoice } from './ShippingChoice.tsx'
import { type ShippingForm, shippingNames } from './shippingForm.ts'
import { ShippingRateReminder } from './ShippingRateReminder.tsx'

interface Props {
  form: ShippingForm
  /** Of the rates that other plans have. */
  hasReminder?: boolean
}

/** Whence a plant ships, who pays for that, and in which box. */
export const ShippingFields = memoPart(shippingNames, ({ form, hasReminder = true }: Props) => {
  // Derived on each render and not kept in state, so it follows the country of the address as well
  // as the two flags.
  const way = getShippingWay(form.values)
  return (
    <View style={styles.fields}>
      <ShipFromAddressBlock form={form} />
      <ShippingChoice way={way} isFromAbroad={isFromAbroad(form.values.shippingAddressFrom)} onChange={form.change} />
      {way !== 'pickUp' && (
        <>
          {hasReminder && <ShippingRateReminder />}
          <RichText size={12} style={styles.tip} textKey="screen:listing:EditListingShippingUseOwnShippingHelper" />
          <PackageFields form={form} />
        </>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  fields: { gap: BASE },
  tip: { padding: 0.75 * BASE, borderRadius: BASE / 2, backgroundColor: materialTheme.COLORS.SECONDARY },
})
