/*
 * Offers the controls of the video call in a sheet, in one form for the host and another for a
 * guest on video. Both share the sheet's props and the device switches; the host also gets the
 * sound switch, the end of the show and the audience list, the guest the change of camera and the
 * way out. Actions go to the live provider or, for the camera, to the engine.
 */
import { StyleSheet, View } from 'react-native'
import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { askFirst } from '../../../components/ui/sheets/askFirst.ts'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { now } from '../../../device/clock'
import { getPlantState } from '../../../domain/live/plantState.ts'
import { t } from '../../../i18n/t.ts'
import { AudienceList } from '../people/AudienceList.tsx'
import { DeviceButton } from './DeviceButton.tsx'
import { useEngine, useOwnDevices } from './EngineProvider.tsx'
import { OwnDevices } from './OwnDevices.tsx'

/** What somebody on video has at hand. */
export const VideoActionsSheet = () => {
  const { isHost } = useOpenShow()
  const { videoActionsModal, closeVideoActionsModal, isParticipatingLiveStream } = useLive()
  const room = useBottomRoom()
  // The flag alone isn't enough: a guest who is no longer on video loses the sheet even where the
  // flag is still set.
  const isOpen = videoActionsModal && (isHost || isParticipatingLiveStream)
  const sheet = {
    'aria-label': t('screen:live:VideoActions'),
    ground: materialTheme.COLORS.NIGHT,
    isOpen,
    close: closeVideoActionsModal,
  }
  // A guest has nothing but the buttons, so the sheet fits its content, and the padding for the
  // bottom of the screen goes on the row itself.
  if (!isHost) {
    return (
      <ScreenSheet isFitted {...sheet}>
        <View style={[styles.buttons, room]}>
          <GuestButtons />
        </View>
      </ScreenSheet>
    )
  }
  const buttons = (
    <View style={styles.buttons}>
      <HostButtons />
    </View>
  )
  // The resting height is that of the controls plus the padding at the bottom: with a padding of
  // 34 it is 130 + 34 = 164. The buttons are passed as the bar, apart from the list, which fills
  // what pulling up uncovers.
  return (
    <ScreenSheet top={200} rest={controls + room.paddingBottom} bar={buttons} {...sheet}>
      <View style={styles.audience}>
        <AudienceList />
      </View>
    </ScreenSheet>
  )
}

const HostButtons = () => {
  const { isInPracticeMode, isMuteNotificationSound: isQuiet, handleMuteNotificationSound, finishLive } = useLive()
  const { currentListing } = useListings()
  // Ends the show for good after a question, or a practice at once.
  const end = () => {
    if (isInPracticeMode) return finishLive()
    // Without a current plant this is undefined and the question carries no extra message. The
    // state is taken at the moment of the press, so an auction that ran out while the sheet was
    // open adds no warning.
    const isAuctioned = currentListing && getPlantState(currentListing, now()) === 'running'
    const message = isAuctioned ? t('screen:live:AuctionGoesOn') : undefined
    askFirst({ title: t('screen:live:FinishLiveWarning'), message, isFinal: true }, finishLive)
  }
  return (
    <>
      <DeviceButton
        role="switch"
        aria-checked={!isQuiet}
        title={t('screen:live:Sounds')}
        name={isQuiet ? 'bell-off' : 'bell'}
        isOff={isQuiet}
        onPress={handleMuteNotificationSound}
      />
      <OwnDevices />
      <DeviceButton
        isRed
        title={t(isInPracticeMode ? 'screen:live:EndPractice' : 'screen:live:EndShow')}
        name="phone-off"
        onPress={end}
      />
    </>
  )
}

/**
 * Leaving the video uses the same call as declining an invitation, closeCallInvitation, and the
 * show goes on for this person as a viewer.
 */
const GuestButtons = () => {
  const { closeCallInvitation } = useLive()
  const engine = useEngine()
  // Undefined while there is no call, which disables the change of camera just as a camera that is
  // off does.
  const isSeen = useOwnDevices()?.video
  return (
    <>
      <OwnDevices />
      <DeviceButton
        title={t('screen:live:SwitchCamera')}
        name="refresh-cw"
        disabled={!isSeen}
        onPress={() => engine.current?.switchCamera()}
      />
      <DeviceButton
        isRed
        title={t('screen:live:LeaveVideo')}
        name="phone-off"
        onPress={() => void closeCallInvitation()}
      />
    </>
  )
}

/** How high the host's controls are: the audience follows when the sheet is pulled up. */
const controls = 130

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    paddingHorizontal: BASE / 2,
    paddingTop: BASE / 2,
  },
  audience: { flex: 1, marginTop: BASE, borderTopWidth: 1, borderTopColor: materialTheme.COLORS.INPUT },
})
