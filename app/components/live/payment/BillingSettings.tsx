import { ScrollView, StyleSheet } from 'react-native'
import { getServiceLevelName, type ShippingRate } from '../../../domain/buying/shippingRates.ts'
import { label, t } from '../../../i18n/t.ts'
import { navigate } from '../../../navigation/service.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectSubmission } from '../../../store/submissions.ts'
import { cardsForm } from '../../../store/users/currentUser.ts'
import { selectMyUser } from '../../../store/users/currentUserSelectors.ts'
import { priceOf } from '../../buying/RatePrice.tsx'
import { Button } from '../../ui/Button.tsx'
import { useBottomRoom } from '../../ui/hooks/useBottomRoom.ts'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE } from '../../ui/theme.ts'
import { useFreshPerson } from '../../users/useFreshPerson.ts'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { useLivePaymentSettingsCheck } from '../useLivePaymentSettingsCheck.ts'
import { SettingRow } from './SettingRow.tsx'
import { useOpenShipping } from './useOpenShipping.ts'

/** Another device may have added what is missing, or taken it away. */
export const BillingSettings = ({ liveId }: { liveId: string }) => {
  useFreshPerson()
  const { closeSettingsModal } = useUserPaymentSettings()
  const { selectedRate, hasDefaultPaymentMethod } = useLivePaymentSettingsCheck(liveId)
  const { cardPaymentMethods: [saved] = [] } = useSelector(selectMyUser)
  const isSavingCard = useSelector(selectSubmission(cardsForm)).isLoading
  const openShipping = useOpenShipping()
  const openCards = () => navigate('PaymentMethod', { quickAdd: true })
  const next = !selectedRate ? openShipping : !hasDefaultPaymentMethod ? openCards : closeSettingsModal

  return (
    <ScrollView contentContainerStyle={[styles.content, useBottomRoom()]}>
      <AppText center>{t('screen:live:UserPaymentSettingsDescription')}</AppText>
      <SettingRow
        isValid={Boolean(selectedRate)}
        status={t(selectedRate ? 'screen:live:ValidShippingData' : 'screen:live:MissShippingData')}
        detail={selectedRate && `${nameOf(selectedRate)} ${priceOf(selectedRate, selectedRate.amount)}`.trim()}
        onPress={openShipping}
      />
      <SettingRow
        isValid={hasDefaultPaymentMethod}
        status={t(
          hasDefaultPaymentMethod ? 'screen:live:ValidDefaultPaymentMethod' : 'screen:live:MissDefaultPaymentMethod',
        )}
        detail={saved && t('screen:cards:EndingIn', { last4: String(saved.card.last4Digits ?? '') })}
        isBusy={isSavingCard}
        onPress={openCards}
      />
      <Button
        title={t('screen:form:Continue')}
        loading={isSavingCard && Boolean(selectedRate) && !hasDefaultPaymentMethod}
        onPress={next}
      />
    </ScrollView>
  )
}

const nameOf = (rate: ShippingRate) => label(getServiceLevelName(rate, rate.isFlatRate))

const styles = StyleSheet.create({ content: { paddingHorizontal: BASE, gap: BASE } })
