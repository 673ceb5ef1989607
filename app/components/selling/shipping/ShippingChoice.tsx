import { View } from 'react-native'
import type { ShippingWay } from '../../../domain/selling/shipFrom.ts'
import { t } from '../../../i18n/t.ts'
import { CheckBox } from '../../ui/form/CheckBox.tsx'
import { memoField } from '../../ui/form/memoField.ts'
import { useWayTexts } from './useWayTexts.ts'

interface Props {
  way: ShippingWay
  /** Then the plant does not go by the marketplace's carriers. */
  isFromAbroad: boolean
  onChange: (name: 'ownShipping' | 'ownPlatformShipping', value: boolean) => void
}

/** Who brings the plant to its buyer: boxes that act as one choice. */
export const ShippingChoice = memoField(({ way: chosen, isFromAbroad, onChange }: Props) => {
  const texts = useWayTexts()
  const choose = (way: ShippingWay) => {
    onChange('ownShipping', way === 'pickUp')
    onChange('ownPlatformShipping', way === 'sellerPays')
  }
  return (
    <View role="radiogroup" aria-label={t('screen:myListings:ShippingLabel')}>
      {ways
        .filter(([way]) => way === 'pickUp' || !isFromAbroad)
        .map(([way, instead]) => (
          <CheckBox
            key={way}
            role="radio"
            iconRight
            title={texts[way]}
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
  ['buyerPays', 'pickUp'],
  ['sellerPays', 'buyerPays'],
  ['pickUp', 'buyerPays'],
] as const
const titleStyle = { size: 14 }
