import { StyleSheet, View } from 'react-native'
import { Icon } from '../../../components/ui/Icon.tsx'
import { useClock } from '../../../components/ui/hooks/useClock.ts'
import { Tap } from '../../../components/ui/Tap.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { calendarForm } from '../../../domain/time/calendarForm.ts'
import { t } from '../../../i18n/t.ts'
import { navigate } from '../../../navigation/service.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectLiveIsFinished } from '../../../store/live/showSelectors.ts'
import {
  selectCurrentUserHasAStripeAccount,
  selectCurrentUserSavedAddress,
} from '../../../store/users/currentUserSelectors.ts'
import { useHostPaymentSettings } from '../HostPaymentSettingsProvider.tsx'
import { useOpensAt } from './useOpensAt.ts'

const { ERROR, ERROR_GROUND, MUTED, SUCCESS_DARK } = materialTheme.COLORS

/** What a host has to do before they can go on air, and when that is. */
export const GoLiveNotice = ({ liveId }: { liveId: string }) => {
  const { readiness } = useHostPaymentSettings()
  const opensAt = useOpensAt(liveId)
  const verify = () => navigate('StripeAccountNotVerified', { isLive: true })
  const isHeldUp = readiness === 'incomplete' || readiness === 'unverified'
  return (
    <>
      {readiness === 'incomplete' && <Missing />}
      {readiness === 'unverified' && <ToDo text={t('screen:live:PayoutToVerify')} onPress={verify} />}
      {(opensAt || !isHeldUp) && <Opening liveId={liveId} opensAt={opensAt} />}
    </>
  )
}

const Missing = () => {
  const { openSettingsModal } = useHostPaymentSettings()
  const address = useSelector(selectCurrentUserSavedAddress)
  const hasAccount = useSelector(selectCurrentUserHasAStripeAccount)
  const missing = [
    !address && t('screen:live:MissShippingData'),
    !hasAccount && t('screen:live:MissingPayoutInfo'),
  ].filter(Boolean)
  return <ToDo text={missing.join('\n')} onPress={openSettingsModal} />
}

const ToDo = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Tap style={[styles.line, styles.missing]} onPress={onPress}>
    <Icon family="Feather" name="alert-triangle" size={18} color={ERROR} />
    <AppText semiBold color={ERROR} style={styles.words}>
      {text}
    </AppText>
    <Icon family="Feather" name="chevron-right" size={18} color={ERROR} />
  </Tap>
)

const Opening = ({ liveId, opensAt }: { liveId: string; opensAt?: number }) => {
  const time = useClock(now => calendarForm(opensAt, now))
  const isFinished = useSelector(selectLiveIsFinished(liveId))
  const color = opensAt || isFinished ? MUTED : SUCCESS_DARK
  return (
    <View style={styles.line}>
      <Icon family="Feather" name={opensAt ? 'clock' : 'check-circle'} size={16} color={color} />
      <AppText semiBold size={13} color={color} style={styles.words}>
        {opensAt
          ? t('screen:live:GoLiveFrom', { time })
          : t(isFinished ? 'screen:live:LiveFinishedTitle' : 'screen:live:GoLiveNow')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2, paddingHorizontal: BASE / 2 },
  missing: { minHeight: 48, paddingVertical: BASE / 2, borderRadius: 9, backgroundColor: ERROR_GROUND },
  words: { flex: 1 },
})
