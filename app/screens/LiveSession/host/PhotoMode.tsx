import { StyleSheet, View } from 'react-native'
import { VideoButton } from '../../../components/live/VideoButton.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { useBackWithin } from '../../../device/input/backButton'
import { t } from '../../../i18n/t.ts'
import { RoomLayer } from '../RoomLayer.tsx'
import { useEngine } from '../video/EngineProvider.tsx'
import { useHostTools } from './HostToolsProvider.tsx'

const { WHITE } = materialTheme.COLORS

/** Takes the photo of the next plant from the picture of the show, with nothing else over it. */
export const PhotoMode = () => {
  const { setIsInScreenShotMode, openAddQuickPlantListingModal, photographPlant } = useHostTools()
  const engine = useEngine()
  const close = () => setIsInScreenShotMode(false)
  useBackWithin(true, close)
  const take = () => {
    void photographPlant()
    close()
    openAddQuickPlantListingModal()
  }
  return (
    <RoomLayer>
      <VideoButton aria-label={t('screen:form:Close')} onPress={close}>
        <Icon family="AntDesign" name="close" size={26} color={WHITE} />
      </VideoButton>
      <View style={styles.free} />
      <View style={styles.row}>
        <View style={styles.side} />
        <Tap aria-label={t('screen:live:TakePhoto')} style={styles.shutter} onPress={take} />
        <View style={styles.side}>
          <VideoButton aria-label={t('screen:live:SwitchCamera')} onPress={() => engine.current?.switchCamera()}>
            <Icon family="Ionicons" name="camera-reverse-outline" size={28} color={WHITE} />
          </VideoButton>
        </View>
      </View>
    </RoomLayer>
  )
}

const shutter = 98
const styles = StyleSheet.create({
  free: { flex: 1, pointerEvents: 'none' },
  row: { flexDirection: 'row', alignItems: 'center', paddingBottom: 2 * BASE, pointerEvents: 'box-none' },
  side: { flex: 1, alignItems: 'center', pointerEvents: 'box-none' },
  shutter: { width: shutter, height: shutter, borderRadius: shutter / 2, borderWidth: 6, borderColor: WHITE },
})
