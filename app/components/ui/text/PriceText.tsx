import { StyleSheet, View } from 'react-native'
import { formatMoney, type Money } from '../../../domain/money.ts'
import { t } from '../../../i18n/t.ts'
import { materialTheme } from '../theme.ts'
import { AppText } from './AppText.tsx'

const { COLORS } = materialTheme

interface Props {
  price?: Partial<Money> | null
  isSmall?: boolean
  /** White, for dark ground. */
  invert?: boolean
  color?: string
  bold?: boolean
  size?: number
  /** Says that the price is for each piece. */
  showUnit?: boolean
  /** Leaves the cents out. */
  noFractions?: boolean
}

export const PriceText = ({ price, isSmall, invert, bold, showUnit, noFractions, ...look }: Props) => {
  const { size = isSmall ? 15 : 20, color = invert ? COLORS.PRIMARY_INVERT : COLORS.PRIMARY } = look
  return (
    <View style={[styles.row, showUnit && styles.withUnit]}>
      <AppText bold={bold} size={size} color={color}>
        {formatMoney(price, noFractions)}
      </AppText>
      {showUnit && price && (
        <AppText size={10} color={invert ? color : COLORS.MUTED} style={styles.unit}>
          {t('screen:listing:PriceUnit')}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  withUnit: { alignItems: 'flex-start', justifyContent: 'flex-end' },
  unit: { marginLeft: 4, marginBottom: 4 },
})
