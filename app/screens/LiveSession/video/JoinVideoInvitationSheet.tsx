/*
 * Lets an invited viewer join the video call with camera and microphone, with the microphone
 * alone, or not at all. Whether the sheet is open comes from useInvitation; the choice goes
 * through the device permissions, then the camera state of the engine, then the request to join.
 * The sheet closes after a successful join and otherwise stays for another try.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { mayUse } from '../../../components/live/video/mayUse.ts'
import { Button } from '../../../components/ui/Button.tsx'
import { ErrorBanner } from '../../../components/ui/ErrorBanner.tsx'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { useEngine } from './EngineProvider.tsx'
import { useInvitation } from './useInvitation.ts'

/** The host invites this viewer to be on video with them. */
export const JoinVideoInvitationSheet = () => {
  const { isOpen, close } = useInvitation()
  return (
    <ScreenSheet isFitted aria-label={t('screen:live:InvitationReceivedTitle')} isOpen={isOpen} close={close}>
      <Invitation close={close} />
    </ScreenSheet>
  )
}

const Invitation = ({ close }: { close: () => void }) => {
  const { joinLiveStream, closeCallInvitation } = useLive()
  const engine = useEngine()
  const room = useBottomRoom()
  // The way of joining that is under way, undefined when none is. It shows one button as loading
  // and locks the other, so that two different joins can't overlap.
  const [chosen, setChosen] = useState<'video' | 'audio'>()
  const [isLost, setIsLost] = useState(false)

  // There are three outcomes. A refused permission unlocks the buttons without an error, a failed
  // join unlocks them and shows the banner, and a successful one closes the sheet and leaves the
  // choice set, so the buttons don't come free while it goes.
  const join = async (by: 'video' | 'audio') => {
    setChosen(by)
    setIsLost(false)
    const hasCamera = by === 'video'
    // Asks for just what the choice needs: somebody who joins by audio is not asked for the
    // camera.
    if (await mayUse(...(hasCamera ? (['video', 'audio'] as const) : (['audio'] as const)))) {
      // Before: nobody is seen for a moment who only wants to be heard.
      engine.current?.muteVideo(!hasCamera)
      if (await joinLiveStream()) return close()
      setIsLost(true)
    }
    setChosen(undefined)
  }
  // Props for one of the two join buttons. While chosen is 'audio', that button loads and the one
  // for video is disabled; the button to decline stays usable throughout.
  const choice = (by: 'video' | 'audio') => ({
    width: 200,
    loading: chosen === by,
    disabled: chosen !== undefined && chosen !== by,
    onPress: () => void join(by),
  })
  return (
    <View style={[styles.content, room]}>
      <AppText semiBold center role="heading" size={18}>
        {t('screen:live:InvitationReceivedTitle')}
      </AppText>
      {isLost && <ErrorBanner slim text={t('screen:live:InvitationLost')} />}
      <Button {...choice('video')} title={t('screen:live:InvitationReceivedCTAWithCam')} />
      <Button secondary {...choice('audio')} title={t('screen:live:InvitationReceivedCTAWithoutCam')} />
      <Button
        clear
        width={200}
        height={44}
        title={t('screen:live:InvitationDeclined')}
        onPress={() => void closeCallInvitation()}
      />
    </View>
  )
}

const styles = StyleSheet.create({ content: { alignItems: 'center', gap: BASE, padding: BASE } })
