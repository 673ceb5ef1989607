import { View } from 'react-native'
import type { PlantFormValues } from '../../../domain/live/plantForm.ts'
import { shippingSizeOptions } from '../../../domain/selling/shippingBox.ts'
import { t } from '../../../i18n/t.ts'
import { useWayTexts } from '../../selling/shipping/useWayTexts.ts'
import { CheckboxField } from '../../ui/form/CheckboxField.tsx'
import type { useForm } from '../../ui/form/useForm.ts'
import { AppText } from '../../ui/text/AppText.tsx'
import { ShippingSizePicker } from './ShippingSizePicker.tsx'

export type PlantFormState = ReturnType<typeof useForm<PlantFormValues, unknown>>

/** Who pays for the parcel, and its size. */
export const PlantShipping = ({ form }: { form: PlantFormState }) => {
  const { ownShipping, ownPlatformShipping } = form.values
  const texts = useWayTexts()
  const choose = (isOwn: boolean, isPaidBySeller: boolean) => {
    form.change('ownShipping', isOwn)
    form.change('ownPlatformShipping', isPaidBySeller)
  }
  const isPaidByBuyer = !ownShipping && !ownPlatformShipping
  return (
    <>
      <View role="group" aria-label={t('screen:myListings:ShippingLabel')}>
        <AppText bold>{t('screen:myListings:ShippingLabel')}</AppText>
        <CheckboxField
          {...box}
          name="ownPlatformShipping"
          label={texts.sellerPays}
          checked={ownPlatformShipping}
          handleChange={() => choose(false, !ownPlatformShipping)}
        />
        <CheckboxField
          {...box}
          name="buyerPays"
          label={texts.buyerPays}
          checked={isPaidByBuyer}
          handleChange={() => choose(isPaidByBuyer, false)}
        />
      </View>
      {!ownShipping && <ShippingSizePicker items={shippingSizeOptions} {...form.pick('shippingSize')} />}
    </>
  )
}

const box = { small: true, hideDivider: true, containerCheckBox: {} } as const
