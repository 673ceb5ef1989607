import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { StyleSheet } from 'react-native'
import { useDispatch } from 'react-redux'
import { StartShowButton } from '../../components/live/StartShowButton.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { EarlyAccessPicture } from '../../components/ui/pictures/EarlyAccessPicture.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { resetAskBetaLiveEarlyAccess } from '../../store/live/earlyAccess.ts'
import { refreshMyUser } from '../../store/users/currentUser.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { AccessRequest } from './AccessRequest.tsx'
import { PayLater } from './PayLater.tsx'

const { TRUE_BLACK, WHITE } = materialTheme.COLORS

/** Asks to be let in as a host. */
export const LiveBetaNeedPermissionScreen = () => {
  const dispatch = useDispatch()
  // Somebody may have been let in since their record was read.
  const mayHost = useSelector(state => selectMyUser(state).metadata?.canCreateLiveSession)
  useFocusEffect(
    useCallback(() => {
      dispatch(resetAskBetaLiveEarlyAccess())
      dispatch(refreshMyUser())
    }, [dispatch]),
  )

  return (
    <ScreenFrame back isModal white ground={TRUE_BLACK} contentStyle={styles.content}>
      <EarlyAccessPicture aria-hidden width={270} height={202} style={styles.picture} />
      <AppText center role="heading" aria-level={1} size={16} color={WHITE} style={styles.words}>
        {t(mayHost ? 'screen:live:AccessGranted' : 'screen:live:liveAuctionFeatureBetaMessage')}
      </AppText>
      {mayHost ? <StartShowButton /> : <AccessRequest />}
      <PayLater />
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  // Small phones show the button, too, and tall ones have the picture further down.
  content: { alignItems: 'center', gap: 1.5 * BASE, paddingTop: 0 },
  picture: { marginTop: 'auto' },
  words: { maxWidth: 340 },
})
