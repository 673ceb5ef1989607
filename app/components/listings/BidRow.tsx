/*
 * Shows one bid as a row of three cells: the amount, the date above the time, and the bidder's
 * masked name. The bid's type picks a single colour that all the texts share. Colour tells a
 * screen reader nothing, so the amount of an automatic bid also carries a label that says what it
 * is.
 */
import { StyleSheet, View } from 'react-native'
import { type Bid, maskBidderName } from '../../domain/buying/bids.ts'
import { formatMoney } from '../../domain/money.ts'
import { dateTimeInUserZone } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  bid: Bid
  currency?: string
}

/** How much, when and by whom. Green ones were made by the auction itself. */
export const BidRow = ({ bid, currency }: Props) => {
  const isAutomatic = bid.type === 'auto'
  // Any type other than 'auto' is drawn in black and gets no label of its own.
  const color = isAutomatic ? COLORS.SUCCESS_DARK : COLORS.BLACK
  const amount = formatMoney({ amount: bid.amount, currency })
  // Converted once for both lines, so that close to midnight the day cannot come from one zone and
  // the hour from another.
  const date = dateTimeInUserZone(bid.date)
  return (
    <View accessible role="row" style={styles.row}>
      <AppText
        semiBold
        role="cell"
        aria-label={isAutomatic ? `${amount}, ${t('screen:listing:AutomaticBid')}` : undefined}
        color={color}
        style={styles.side}
      >
        {amount}
      </AppText>
      <View role="cell">
        <AppText center color={color}>
          {date.format('L')}
        </AppText>
        <AppText center size={10} color={color}>
          {date.format('LTS')}
        </AppText>
      </View>
      <AppText role="cell" color={color} style={[styles.side, styles.right]}>
        {t('screen:listing:ByUsername', { username: maskBidderName(bid) })}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: BASE / 2, paddingVertical: BASE / 4 },
  side: { flexGrow: 1, flexShrink: 1, flexBasis: 64 },
  right: { textAlign: 'right' },
})
