import { ScrollView } from 'react-native'
import { Header } from '../../components/ui/page/Header.tsx'
import { t } from '../../i18n/t.ts'
import { LiveHeaderCard } from './LiveHeaderCard.tsx'
import { LiveModeratorsRow } from './LiveModeratorsRow.tsx'
import { PracticeButton } from './PracticeButton.tsx'

/** The page itself: the show, and the plants that it sells. */
export const Preparation = ({ liveId }: { liveId: string }) => (
  <>
    <Header back title={t('screen:live:EditLiveSessionTitle')} />
    <ScrollView>
      <LiveHeaderCard liveId={liveId} />
      <LiveModeratorsRow liveId={liveId} />
      <PracticeButton liveId={liveId} />
    </ScrollView>
  </>
)
