import { StyleSheet, View } from 'react-native'
import { formatMoney, type Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE } from '../ui/theme.ts'

/** What is left to the seller at the price that stands above it, as far as that is known. */
export const SellerReceives = ({ net }: { net?: Money }) => (
  <View style={styles.room}>
    {net && (
      <AppText>
        {t('screen:myQuickListings:ReceiveAmount', { amount: '' })}
        <AppText bold>{formatMoney(net)}</AppText>
      </AppText>
    )}
  </View>
)

// Nothing below moves when a price is typed.
const styles = StyleSheet.create({ room: { minHeight: 22, marginTop: -0.75 * BASE, marginBottom: 0.75 * BASE } })
