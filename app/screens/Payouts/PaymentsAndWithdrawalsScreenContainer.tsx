import { StyleSheet, View } from 'react-native'
import { usePayoutPage } from '../../components/selling/usePayoutPage.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { MaterialIcon } from '../../components/ui/MaterialIcon.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { PaymentProviderBadge } from '../../components/ui/pictures/PaymentProviderBadge.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserHasAStripeAccount } from '../../store/users/currentUserSelectors.ts'
import { SettingRow } from './SettingRow.tsx'

/** The way to the saved card and, for sellers, to the bank account of their payouts. */
export const PaymentsAndWithdrawalsScreenContainer = () => {
  const hasAccount = useSelector(selectCurrentUserHasAStripeAccount)
  const { openPayoutPage, webSheet } = usePayoutPage()

  return (
    <>
      <ScreenFrame back>
        <HighlightedTitle>
          {t(hasAccount ? 'screen:user:PaymentsAndWithdrawals' : 'screen:user:SetupPayment')}
        </HighlightedTitle>
        <SettingRow
          title={t('screen:user:PaymentMethod')}
          icon={<Icon family="SimpleLineIcons" name="wallet" size={20} />}
          onPress={() => navigate('PaymentMethod')}
        />
        {hasAccount && (
          <>
            <View style={styles.divider} />
            <SettingRow
              title={t('screen:user:Withdrawals')}
              icon={<MaterialIcon name="bank-transfer" size={26} />}
              onPress={openPayoutPage}
            />
          </>
        )}
        <View style={styles.badge}>
          <PaymentProviderBadge width={150} height={100} />
        </View>
      </ScreenFrame>
      {webSheet}
    </>
  )
}

const styles = StyleSheet.create({
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: materialTheme.COLORS.INPUT },
  badge: { alignItems: 'center', marginTop: BASE },
})
