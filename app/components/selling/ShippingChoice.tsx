import { View } from 'react-native'
import { getOneDayUPSAmount } from '../../domain/shippingBox.ts'
import type { ShippingWay } from '../../domain/shipFrom.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { CheckBox } from '../form/CheckBox.tsx'
import { memoField } from '../form/memoField.ts'

interface Props {
  way: ShippingWay
  /** Then the plant does not go by the marketplace's carriers. */
  isFromAbroad: boolean
  onChange: (name: 'ownShipping' | 'ownPlatformShipping', value: boolean) => void
}

/** Who brings the plant to its buyer: boxes that act as one choice. */
export const ShippingChoice = memoField(({ way: chosen, isFromAbroad, onChange }: Props) => {
  const amount = `$${useSelector(({ entities }) => getOneDayUPSAmount(entities))}`
  const choose = (way: ShippingWay) => {
    onChange('ownShipping', way === 'pickUp')
    onChange('ownPlatformShipping', way === 'sellerPays')
  }
  return (
    <View role="radiogroup" aria-label={t('screen:myListings:ShippingLabel')}>
      {ways
        .filter(([way]) => way === 'pickUp' || !isFromAbroad)
        .map(([way, text, instead]) => (
          <CheckBox
            key={way}
            role="radio"
            iconRight
            title={t(`screen:listing:EditListingShippingUse${text}`, { amount })}
            titleStyle={titleStyle}
            checked={way === chosen}
            disabled={isFromAbroad}
            onPress={() => choose(way === chosen ? instead : way)}
          />
        ))}
    </View>
  )
})

/** Whoever takes back a choice has made another. */
const ways = [
  ['buyerPays', 'PlatformShipping', 'pickUp'],
  ['sellerPays', 'OwnPlatformShipping', 'buyerPays'],
  ['pickUp', 'OwnShipping', 'buyerPays'],
] as const
const titleStyle = { size: 14 }
