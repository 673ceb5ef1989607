import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { EmptyState } from '../ui/page/EmptyState.tsx'

/** In place of a plant that nobody can see any more. */
export const ListingGone = () => (
  <EmptyState
    isPage
    title={t('screen:listing:Gone')}
    text={t('screen:listing:GoneHint')}
    button={{ title: t('screen:form:Explore'), onPress: () => navigate('Explore') }}
  />
)
