import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { handleShareLiveSession } from '../../../components/live/handleShareLiveSession.ts'
import { VideoButton } from '../../../components/live/VideoButton.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { MaterialIcon } from '../../../components/ui/MaterialIcon.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { useEngine } from '../video/EngineProvider.tsx'
import { useHostTools } from './HostToolsProvider.tsx'
import { QuickAddPlantIcon } from './QuickAddPlantIcon.tsx'

const { SECONDARY, WHITE } = materialTheme.COLORS
const look = { size: 24, color: WHITE }

/** In a lower window, such as a browser's at 200 %, one column would reach beyond its upper edge. */
const leastHeight = 600

/** What a host reaches for while the show goes on, beside the thumb. */
export const HostSideBar = () => {
  const { liveId, openVideoActionsModal } = useLive()
  const { setIsInScreenShotMode, openAddQuickPlantListingModal, openStoreModal } = useHostTools()
  const engine = useEngine()
  const isLow = useWindowDimensions().height < leastHeight
  return (
    <View style={[styles.bar, isLow && styles.twoColumns]}>
      <VideoButton aria-label={t('screen:live:More')} onPress={openVideoActionsModal}>
        <Icon family="Feather" name="more-horizontal" {...look} />
      </VideoButton>
      <VideoButton aria-label={t('screen:form:Share')} onPress={() => void handleShareLiveSession(liveId)}>
        <Icon family="Feather" name="share" {...look} size={22} />
      </VideoButton>
      <VideoButton aria-label={t('screen:live:SwitchCamera')} onPress={() => engine.current?.switchCamera()}>
        <Icon family="Ionicons" name="camera-reverse-outline" {...look} size={26} />
      </VideoButton>
      <VideoButton aria-label={t('screen:live:PhotographPlant')} onPress={() => setIsInScreenShotMode(true)}>
        <MaterialIcon name="camera-plus" size={24} color={SECONDARY} />
      </VideoButton>
      <VideoButton aria-label={t('screen:live:AddPlantTitle')} onPress={openAddQuickPlantListingModal}>
        <QuickAddPlantIcon />
      </VideoButton>
      <VideoButton aria-label={t('screen:live:MyStore')} onPress={openStoreModal}>
        <Icon family="Entypo" name="shop" {...look} />
      </VideoButton>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { paddingLeft: BASE / 2, gap: BASE / 2 },
  twoColumns: { flexDirection: 'row', flexWrap: 'wrap', width: 2 * (44 + BASE / 2) },
})
