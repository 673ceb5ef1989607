import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { Countdown } from '../../components/Countdown.tsx'
import type { OrderProps } from '../../components/order/useOrder.ts'
import { BASE, materialTheme } from '../../components/theme.ts'
import { getDeadline } from '../../domain/orderActions.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

/** An auction ended below what its seller wanted: they can still take the bid for a while. */
export const ReserveNotice = ({ order, role }: OrderProps) => {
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
