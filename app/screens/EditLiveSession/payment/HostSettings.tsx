import { ScrollView, StyleSheet } from 'react-native'
import { SettingRow } from '../../../components/live/payment/SettingRow.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { lineOf } from '../../../domain/address.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import {
  selectCurrentUserHasAStripeAccount,
  selectCurrentUserSavedAddress,
  selectIsLoadingMyUserFetch,
  selectIsLoadingUserUpdate,
} from '../../../store/users/currentUserSelectors.ts'
import { useHostPaymentSettings } from '../HostPaymentSettingsProvider.tsx'

/** From where a host sends, and how they are paid, each with the way to change it. */
export const HostSettings = () => {
  const { closeSettingsModal, openShippingAddressModal, openPayoutPage } = useHostPaymentSettings()
  const address = useSelector(selectCurrentUserSavedAddress)
  const hasAccount = useSelector(selectCurrentUserHasAStripeAccount)
  const isSaving = useSelector(selectIsLoadingUserUpdate)
  const isReading = useSelector(selectIsLoadingMyUserFetch)
  const openAddress = () => {
    closeSettingsModal()
    openShippingAddressModal()
  }
  const next = !address ? openAddress : !hasAccount ? openPayoutPage : closeSettingsModal
  return (
    <ScrollView contentContainerStyle={[styles.content, useBottomRoom()]}>
      <AppText center>{t('screen:live:ScheduleNewLivePaymentInfoDesc')}</AppText>
      <SettingRow
        isValid={address !== null}
        status={t(address ? 'screen:live:ValidShippingData' : 'screen:live:MissShippingData')}
        detail={address ? lineOf(address) : undefined}
        isBusy={isSaving}
        onPress={openAddress}
      />
      <SettingRow
        isValid={hasAccount}
        status={t(hasAccount ? 'screen:live:PayoutInfoSet' : 'screen:live:MissingPayoutInfo')}
        isBusy={isReading && !hasAccount}
        onPress={openPayoutPage}
      />
      <Button title={t('screen:form:Continue')} onPress={next} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { paddingHorizontal: BASE, gap: BASE } })
