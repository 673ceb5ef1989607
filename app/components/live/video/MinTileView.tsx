import { use, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { mutingDevice } from '../../../domain/live/callMessages.ts'
import { ToggleState } from '../../../domain/live/callState.ts'
import { t } from '../../../i18n/t.ts'
import { swapVideo } from '../../../store/live/videoCall.ts'
import { Tap } from '../../ui/Tap.tsx'
import { materialTheme } from '../../ui/theme.ts'
import { ControlButton } from './ControlButton.tsx'
import { MaxTileView, type TileProps } from './MaxTileView.tsx'
import { RtmContext } from './RtmContext.ts'

const { disabled } = ToggleState

/** A tap on it shows what can be done with somebody. */
export const MinTileView = ({ viewId, user, mode }: TileProps & { viewId: string }) => {
  const { uidMap, sendMuteRequest } = use(RtmContext)
  const dispatch = useDispatch()
  const [isOpen, setIsOpen] = useState(false)
  const { uid, audio, video } = user
  const isReachable = uid !== 'local' && uid in uidMap
  return (
    <View style={styles.tile}>
      <Tap aria-label={t('screen:live:CallMore')} style={styles.fill} onPress={() => setIsOpen(true)}>
        <MaxTileView user={user} mode={mode} />
      </Tap>
      {isOpen && (
        <View style={styles.overlay}>
          {isReachable && (
            <>
              <ControlButton
                aria-label={t(audio === disabled ? 'screen:live:UnmuteMic' : 'screen:live:MuteMic')}
                name={audio === disabled ? 'mic-off' : 'mic'}
                onPress={() =>
                  sendMuteRequest({ device: mutingDevice.microphone, rtcId: uid, mute: audio !== disabled })
                }
              />
              <ControlButton
                aria-label={t(video === disabled ? 'screen:live:UnmuteCamera' : 'screen:live:MuteCamera')}
                name={video === disabled ? 'video-off' : 'video'}
                onPress={() => sendMuteRequest({ device: mutingDevice.camera, rtcId: uid, mute: video !== disabled })}
              />
            </>
          )}
          <ControlButton
            aria-label={t('screen:live:CallEnlarge')}
            name="maximize-2"
            onPress={() => dispatch(swapVideo(viewId, uid))}
          />
          <ControlButton aria-label={t('screen:form:Close')} name="x" onPress={() => setIsOpen(false)} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { width: 240, height: 135, margin: 5 },
  fill: { flex: 1 },
  overlay: {
    position: 'absolute',
    inset: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    backgroundColor: materialTheme.COLORS.WAITING_VEIL,
  },
})
