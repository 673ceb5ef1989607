import { StyleSheet, View } from 'react-native'
import { handleShareLiveSession } from '../../components/live/handleShareLiveSession.ts'
import { LiveStoreTabs } from '../../components/live/store/LiveStoreTabs.tsx'
import { PinnedListingCard } from '../../components/live/store/PinnedListingCard.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { Header } from '../../components/ui/page/Header.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { LiveHeaderCard } from './LiveHeaderCard.tsx'
import { LiveModeratorsRow } from './LiveModeratorsRow.tsx'
import { FloatingButtons } from './plants/FloatingButtons.tsx'
import { usePlantEditor } from './plants/PlantEditorProvider.tsx'
import { PlantList } from './plants/PlantList.tsx'
import { PracticeButton } from './PracticeButton.tsx'

interface Props {
  liveId: string
}

/** The page itself: the show, and the plants that it sells. */
export const Preparation = ({ liveId }: Props) => (
  <>
    <Header back title={t('screen:live:EditLiveSessionTitle')} />
    <PlantList liveId={liveId} header={<AboveThePlants liveId={liveId} />} />
    <FloatingButtons liveId={liveId} />
  </>
)

const AboveThePlants = ({ liveId }: Props) => {
  const { add, tabs } = usePlantEditor()
  return (
    <View>
      <View style={styles.show}>
        <LiveHeaderCard liveId={liveId} />
        <LiveModeratorsRow liveId={liveId} />
        <PracticeButton liveId={liveId} />
        <Button solidSecondary title={t('screen:myListings:QuickPayAddNewPlant')} height={44} onPress={add} />
        <Button
          secondary
          title={t('screen:live:ShareLiveFriends')}
          icon={<Icon family="Feather" name="share" size={18} color={materialTheme.COLORS.PRIMARY} />}
          iconRight
          height={44}
          onPress={() => void handleShareLiveSession(liveId)}
        />
        <PinnedListingCard />
      </View>
      <LiveStoreTabs {...tabs} />
    </View>
  )
}

const styles = StyleSheet.create({ show: { gap: BASE / 2, padding: BASE } })
