import { StyleSheet, View } from 'react-native'
import type { ShippingRate } from '../../domain/buying/shippingRates.ts'
import { formatMoney, getMoneyToCents } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  rate: ShippingRate
  /** What members pay, in dollars. */
  memberAmount?: number
  isHighlighted?: boolean
  isDomestic: boolean
  /** Before a live show has sold anything, nobody knows how large the box will be. */
  isLive?: boolean
}

export const priceOf = ({ currency = 'USD' }: ShippingRate, amount: number | string) =>
  formatMoney({ amount: getMoneyToCents(Number(amount)), currency })

export const RatePrice = ({ rate, memberAmount, isHighlighted = false, isDomestic, isLive = false }: Props) => {
  const { amount, isFlatRate = false } = rate
  const small = { size: 11, color: isHighlighted ? COLORS.SECONDARY : COLORS.MUTED }
  const shown = memberAmount ?? amount
  const price = priceOf(rate, shown)
  const isLiveFlat = isLive && isFlatRate
  return (
    <View>
      {memberAmount !== undefined && (
        <AppText {...small} style={styles.before}>
          {priceOf(rate, amount)}
        </AppText>
      )}
      {isLiveFlat && <AppText {...small}>{t('screen:checkout:StartsAt')}</AppText>}
      <AppText h6 bold color={isHighlighted ? COLORS.HIGHLIGHT : COLORS.PRIMARY}>
        {price}
      </AppText>
      {isLiveFlat && isDomestic && <AppText {...small}>{t('screen:checkout:LiveBoxes', { price })}</AppText>}
      {memberAmount !== undefined ? (
        <AppText {...small}>{t('screen:checkout:ShippingOnlyMember')}</AppText>
      ) : (
        isDomestic && <AppText {...small}>{t('screen:checkout:ShippingRatesFreeTrackingIncluded')}</AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ before: { textDecorationLine: 'line-through' } })
