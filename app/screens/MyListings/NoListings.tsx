import { openEditor } from '../../components/selling/openEditor.ts'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { PottedPlant } from '../../components/ui/pictures/PottedPlant.tsx'
import { t } from '../../i18n/t.ts'

export const NoListings = () => (
  <EmptyState
    drawing={<PottedPlant width={140} height={140} />}
    title={t('screen:myListings:NoListings')}
    button={{ title: t('screen:myListings:AddListings'), onPress: () => openEditor() }}
  />
)
