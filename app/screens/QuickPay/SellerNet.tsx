import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { formatMoney, readDollars } from '../../domain/money.ts'
import { invoiceSellerNet } from '../../domain/selling/invoiceSums.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectFees } from '../../store/listings/listingSelectors.ts'
import { amountRule } from './lineRules.ts'

/** What is left to the seller of one plant at the price that is being typed. */
export const SellerNet = ({ typed }: { typed: string }) => {
  const fees = useSelector(selectFees)
  const hasFullFees = useSelector(({ invoiceLines }) => invoiceLines.hasFullFeesForSeller)
  const net = amountRule.isValidSync(typed) ? invoiceSellerNet(readDollars(typed) * 100, hasFullFees, fees) : undefined
  return (
    <View style={styles.room}>
      {net && (
        <AppText>
          {t('screen:myQuickListings:ReceiveAmount', { amount: '' })}
          <AppText bold>{formatMoney(net)}</AppText>
        </AppText>
      )}
    </View>
  )
}

// Nothing below moves when a price is typed.
const styles = StyleSheet.create({ room: { minHeight: 22, marginTop: -0.75 * BASE, marginBottom: 0.75 * BASE } })
