import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useDispatch } from 'react-redux'
import { type Devices, localOf, ToggleState } from '../../../domain/live/callState.ts'
import { liveVideoSettings } from '../../../domain/live/liveVideoSettings.ts'
import { t } from '../../../i18n/t.ts'
import { muteLocal, switchCamera, type VideoCall } from '../../../store/live/videoCall.ts'
import { materialTheme } from '../../ui/theme.ts'
import { ControlButton } from './ControlButton.tsx'
import type { LiveVideoKitProps } from './LiveVideoKitProps.ts'

const { enabled, disabled } = ToggleState

interface Props {
  viewId: string
  call: VideoCall
  callbacks: LiveVideoKitProps['rtcCallbacks']
  style?: StyleProp<ViewStyle>
}

/** Live screens hide it, and have buttons of their own. */
export const LocalControlBar = ({ viewId, call, callbacks, style }: Props) => {
  const dispatch = useDispatch()
  const local = localOf(call.uidState)
  /** Before the engine has done the last press, the next one does nothing. */
  const toggle = (device: keyof Devices) => {
    const state = local[device]
    if (state === enabled || state === disabled) dispatch(muteLocal(viewId, device, state === enabled))
  }
  return (
    <View style={[styles.bar, style]}>
      {call.role === liveVideoSettings.hostRole && (
        <>
          <ControlButton
            aria-label={t('screen:live:CallAudio')}
            name={local.audio === enabled ? 'mic' : 'mic-off'}
            onPress={() => toggle('audio')}
          />
          <ControlButton
            aria-label={t('screen:live:CallVideo')}
            name={local.video === enabled ? 'video' : 'video-off'}
            onPress={() => toggle('video')}
          />
          <ControlButton
            aria-label={t('screen:live:CallSwitch')}
            name="refresh-cw"
            disabled={local.video !== enabled}
            onPress={() => {
              dispatch(switchCamera(viewId))
              callbacks?.SwitchCamera?.()
            }}
          />
        </>
      )}
      <ControlButton
        aria-label={t('screen:live:CallEnd')}
        name="phone-off"
        color={materialTheme.COLORS.ERROR}
        onPress={() => callbacks?.EndCall?.()}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 25,
    width: '100%',
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
})
