import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { getCurrencyByCountry } from '../../domain/currencies.ts'
import {
  allPrices,
  findPriceRange,
  priceInWords,
  type PriceRange,
  priceRanges,
} from '../../domain/discovery/priceRanges.ts'
import { t } from '../../i18n/t.ts'
import { PriceSlider } from './PriceSlider.tsx'

const { COLORS } = materialTheme

interface Props {
  name: string
  value: PriceRange
  country?: string
  setFieldValue: (name: string, value: PriceRange) => void
  handleScrollActivation: (isEnabled: boolean) => void
}

/** Ready-made ranges of prices, and a slider for any other. */
export const PriceRangeFilter = ({ name, value, country, setFieldValue, handleScrollActivation }: Props) => {
  const { width } = useWindowDimensions()
  const columns = width < 400 ? 2 : 3
  const side = Math.floor((width - 2 * BASE - (columns - 1) * gap) / columns)
  const selected = findPriceRange(value)
  const { label: unit } = getCurrencyByCountry(country)
  const change = (next: PriceRange) => setFieldValue(name, next)

  const title = t('screen:listing:SearchListingResultsPricesFilter')
  return (
    <View role="group" aria-label={title}>
      <AppText bold role="heading" size={18} color={COLORS.TRUE_BLACK}>
        {title}
      </AppText>
      <View style={[styles.ranges, columns === 2 && styles.centred]}>
        {priceRanges.map(({ range, label }) => {
          const isSelected = range === selected?.range
          return (
            <Button
              key={label}
              role="checkbox"
              aria-checked={isSelected}
              title={t(label)}
              width={side}
              height={40}
              fontSize={14}
              noPadding
              secondary={!isSelected}
              color={COLORS.PRIMARY}
              primaryColor={COLORS.PRIMARY}
              onPress={() => change(isSelected ? allPrices : range)}
            />
          )
        })}
      </View>
      <AppText bold center size={16}>
        {value.map(price => priceInWords(price, unit)).join(' - ')}
      </AppText>
      <PriceSlider
        value={value}
        bounds={selected?.range ?? value}
        unit={unit}
        onChange={change}
        onHold={isHeld => handleScrollActivation(!isHeld)}
      />
    </View>
  )
}

const gap = BASE / 2
const styles = StyleSheet.create({
  ranges: { flexDirection: 'row', flexWrap: 'wrap', gap, marginVertical: BASE },
  centred: { justifyContent: 'center' },
})
