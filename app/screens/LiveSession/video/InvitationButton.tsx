/*
 * Shows a pulsing camera mark over the room while an invitation to join on video is open, and a
 * tap opens the sheet for it again. It shares the condition of useIsAwaited with that sheet, so
 * the button goes when the invitation is accepted, withdrawn or left without a call.
 */
import { StyleSheet } from 'react-native'
import { useUserPaymentSettings } from '../../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { VideoButton } from '../../../components/live/VideoButton.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { Pulse } from '../../../device/appearance/Pulse'
import { t } from '../../../i18n/t.ts'
import { useIsAwaited } from './useInvitation.ts'

const { HIGHLIGHT, TRUE_BLACK } = materialTheme.COLORS

/** Leads back to the invitation for as long as it holds, and moves so that it is not forgotten. */
export const InvitationButton = () => {
  const { openInviteToJoinVideoModal } = useUserPaymentSettings()
  // The hook runs on every render although it stands in a condition, since nothing returns before
  // it. Any hook added below this line would break the order of hooks.
  if (!useIsAwaited()) return null
  return (
    <VideoButton aria-label={t('screen:live:InvitationReceivedTitle')} onPress={openInviteToJoinVideoModal}>
      <Pulse kind="grow" duration={600} style={styles.mark}>
        <Icon family="Feather" name="video" size={20} color={TRUE_BLACK} />
      </Pulse>
    </VideoButton>
  )
}

const size = 35
const styles = StyleSheet.create({
  mark: {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: HIGHLIGHT,
  },
})
