import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { reportError } from '../../device/monitoring/crash'
import { formatMoney } from '../../domain/money.ts'
import { isOldOffer } from '../../domain/orders/orderState.ts'
import { priceBreakdown, type PriceRow } from '../../domain/orders/priceBreakdown.ts'
import type { OrderLike } from '../../domain/records/records.ts'
import { label, t } from '../../i18n/t.ts'
import { useClock } from '../ui/hooks/useClock.ts'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  /** An order, or a price preview of the same form. */
  transaction?: OrderLike | null
  currentUserIsProvider?: boolean
  /** Stands for what was bought. */
  listingTitle: string
  alwaysOpen?: boolean
  hideTitle?: boolean
  /** A dark title in place of a light one. */
  primary?: boolean
}

/** What an order costs its buyer or brings its seller, line by line. */
export const BookingBreakdown = (props: Props) => {
  const { transaction, currentUserIsProvider, listingTitle, alwaysOpen = false, hideTitle = false, primary } = props
  const [isCollapsed, setIsCollapsed] = useState(true)
  const isOld = useClock(now => isOldOffer(transaction, now))
  const price = priceBreakdown(transaction, currentUserIsProvider ? 'provider' : 'customer', listingTitle, isOld)

  const { fault, note } = price && 'fault' in price ? price : {}
  useEffect(() => {
    if (!fault) return
    if (note) console.error(note)
    reportError(new Error(fault))
  }, [fault, note])

  if (!price || 'fault' in price) return null
  const isOpen = alwaysOpen || !isCollapsed

  return (
    <View>
      {!alwaysOpen && (
        <Tap aria-expanded={isOpen} style={styles.toggle} onPress={() => setIsCollapsed(!isCollapsed)}>
          <AppText underline color={COLORS.PRIMARY}>
            {t(isOpen ? 'screen:booking:reduceDetails' : 'screen:booking:showDetails')}
          </AppText>
        </Tap>
      )}
      {isOpen && !hideTitle && (
        <AppText h6 bold role="heading" color={primary ? COLORS.PRIMARY : COLORS.SECONDARY} style={styles.title}>
          {t('screen:booking:bookingDetails')}
        </AppText>
      )}
      <View role="table" aria-label={t('screen:booking:bookingDetails')}>
        {isOpen && price.rows.map((row, place) => <Row key={`${place} ${row.label}`} {...row} />)}
        {isOpen && <View role="presentation" style={styles.divider} />}
        <Row {...price.total} isTotal />
      </View>
    </View>
  )
}

/** One stop for a screen reader: label and amount together. */
const Row = ({ label: name, discountLabel, quantity, amount, isTotal }: PriceRow & { isTotal?: boolean }) => {
  const look = { bold: isTotal, p: isTotal, color: isTotal ? COLORS.PRIMARY : COLORS.BLACK }
  return (
    <View accessible role="row" style={styles.row}>
      <AppText role="rowheader" {...look} style={styles.label}>
        {label(name, { discountLabel })}
        {quantity && ` (x${quantity})`}
      </AppText>
      <AppText role="cell" {...look} style={styles.amount}>
        {formatMoney(amount)}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  toggle: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
  title: { marginBottom: BASE / 2 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: BASE, paddingVertical: BASE / 4 },
  label: { flexShrink: 1 },
  amount: { fontVariant: ['tabular-nums'], textAlign: 'right' },
  divider: { height: 1, marginVertical: BASE / 2, backgroundColor: COLORS.BORDER_COLOR },
})
