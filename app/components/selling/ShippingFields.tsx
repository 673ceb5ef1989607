import { StyleSheet, View } from 'react-native'
import { getShippingWay, isFromAbroad } from '../../domain/shipFrom.ts'
import { RichText } from '../RichText.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { PackageFields } from './PackageFields.tsx'
import { ShipFromAddressBlock } from './ShipFromAddressBlock.tsx'
import { ShippingChoice } from './ShippingChoice.tsx'
import type { ShippingForm } from './shippingForm.ts'
import { ShippingRateReminder } from './ShippingRateReminder.tsx'

/** Whence a plant ships, who pays for that, and in which box. */
export const ShippingFields = ({ form }: { form: ShippingForm }) => {
  const { shippingAddressFrom, shippingPackage } = form.values
  const way = getShippingWay(form.values)
  return (
    <View style={styles.fields}>
      <ShipFromAddressBlock form={form} />
      <ShippingChoice way={way} isFromAbroad={isFromAbroad(shippingAddressFrom)} onChange={form.change} />
      {way !== 'pickUp' && (
        <>
          <ShippingRateReminder />
          <RichText size={12} style={styles.tip} textKey="screen:listing:EditListingShippingUseOwnShippingHelper" />
          <PackageFields value={shippingPackage} text={form.text} />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fields: { gap: BASE },
  tip: { padding: BASE, borderRadius: 2, backgroundColor: materialTheme.COLORS.SECONDARY },
})
