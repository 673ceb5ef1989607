import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { mutingDevice } from '../../../domain/live/callMessages.ts'
import { t } from '../../../i18n/t.ts'
import { muteLocal } from '../../../store/live/videoCall.ts'
import { useAnnouncement } from '../../ui/hooks/useAnnouncement.ts'
import { Tap } from '../../ui/Tap.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { RtmContext } from './RtmContext.ts'

const titles = {
  video: { mute: t('screen:live:MuteCamera'), unmute: t('screen:live:UnmuteCamera') },
  audio: { mute: t('screen:live:MuteMic'), unmute: t('screen:live:UnmuteMic') },
}

/** Others may ask somebody to turn a device off or on; only its owner does it. */
export const MuteRequestPopUp = ({ viewId }: { viewId: string }) => {
  const { request, endRequest } = use(RtmContext)
  const dispatch = useDispatch()
  const device = request?.device === mutingDevice.camera ? 'video' : 'audio'
  const title = request && titles[device][request.mute ? 'mute' : 'unmute']
  useAnnouncement(title)
  if (!request) return null

  const confirm = () => {
    dispatch(muteLocal(viewId, device, request.mute))
    endRequest()
  }
  return (
    <View role="alert" aria-live="polite" style={styles.box}>
      <AppText bold>{title}</AppText>
      <View style={styles.row}>
        <Tap style={styles.button} onPress={confirm}>
          <AppText bold>{t('screen:messages:Confirm')}</AppText>
        </Tap>
        <Tap style={styles.button} onPress={endRequest}>
          <AppText>{t('screen:form:Close')}</AppText>
        </Tap>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    bottom: '50%',
    alignSelf: 'center',
    alignItems: 'center',
    width: 240,
    minHeight: 80,
    paddingTop: BASE / 2,
    borderRadius: BASE / 2,
    backgroundColor: materialTheme.COLORS.WHITE,
  },
  row: { flexDirection: 'row' },
  button: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
})
