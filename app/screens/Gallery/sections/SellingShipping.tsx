import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ShippingSizeIcon } from '../../../components/live/ShippingSizeIcon.tsx'
import { ShippingFields } from '../../../components/selling/shipping/ShippingFields.tsx'
import { shippingSchema } from '../../../components/selling/shipping/shippingSchema.ts'
import { TermsField } from '../../../components/selling/TermsField.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { MultiSelectField } from '../../../components/ui/form/MultiSelectField.tsx'
import { useForm } from '../../../components/ui/form/useForm.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { noPackage, type ShipFromAddress, type ShippingValues } from '../../../domain/selling/shipFrom.ts'
import { shippingSizeOptions } from '../../../domain/selling/shippingBox.ts'
import { t } from '../../../i18n/t.ts'
import { Shown } from '../Shown.tsx'

const portland = {
  address: '1120 NW Couch St, Portland, OR 97209, USA',
  street1: '1120 NW Couch St',
  city: 'Portland',
  state: 'OR',
  zip: '97209',
  country: 'US',
}
const countries = [
  { id: 'CA', item: 'Canada' },
  { id: 'MX', item: 'Mexico' },
  { id: 'US', item: 'United States' },
]

interface Values extends ShippingValues {
  readonly price: string
  readonly termsOfService: boolean
  readonly to: readonly string[]
}

const LiveShipping = ({ from }: { from: ShipFromAddress }) => {
  const [initial] = useState<Values>({
    price: '',
    shippingAddressFrom: from,
    shippingPackage: noPackage,
    ownShipping: false,
    ownPlatformShipping: false,
    termsOfService: false,
    to: [],
  })
  const form = useForm({ schema: (values: Values) => shippingSchema(values, false), initial })
  const [sent, setSent] = useState('')
  return (
    <>
      <ShippingFields form={form} />
      <TermsField statement="SellingLegalStatement" {...form.tick('termsOfService')} />
      <MultiSelectField
        name="to"
        label={t('screen:listing:AllowedShippingCountriesLabel')}
        placeholder={t('screen:listing:AllowedShippingCountriesPlaceholder')}
        items={countries}
        selectedValues={form.values.to}
        onChangeSelectedValue={form.change}
      />
      <Button title="Send" onPress={form.submit(values => setSent(JSON.stringify(values)))} />
      <AppText size={12} role="status" aria-live="polite" aria-label="Sent">
        {sent}
      </AppText>
    </>
  )
}

export const SellingShipping = () => (
  <>
    <Shown as="from a known address">
      <LiveShipping from={portland} />
    </Shown>
    <Shown as="from one that lacks its postal code">
      <LiveShipping from={{ ...portland, zip: '' }} />
    </Shown>
    <Shown as="in the boxes of a show">
      <View style={styles.row}>
        {shippingSizeOptions.map(({ id }) => (
          <ShippingSizeIcon key={id} shippingSize={id} />
        ))}
      </View>
    </Shown>
  </>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'flex-end' } })
