/*
 * Tells either side of an order how a reserve request stands, in words chosen by role, and gives
 * the seller a countdown to the deadline. It only reads the order, and does nothing itself when
 * the time is up.
 */
import { StyleSheet, View } from 'react-native'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { Countdown } from '../../components/ui/Countdown.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { getDeadline } from '../../domain/orders/orderActions.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

/** An auction ended below what its seller wanted: they can still take the bid for a while. */
export const ReserveNotice = ({ order, role }: OrderProps) => {
  // May be missing, in which case the seller sees the text without a countdown. Any role but
  // provider gets the customer's text and no countdown.
  const end = getDeadline(order)
  return (
    <View style={styles.notice}>
      <AppText center color={COLORS.PRIMARY}>
        {t(`screen:booking:${role === 'provider' ? 'seller' : 'customer'}ReserveRequestDisclaimer`)}
      </AppText>
      {role === 'provider' && end && (
        <Countdown bold label={t('screen:booking:sellerReserveRequestDisclaimerTimer')} end={end} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  notice: { padding: BASE, gap: BASE / 2, borderRadius: 12, backgroundColor: COLORS.SECONDARY_LIGHT },
})
