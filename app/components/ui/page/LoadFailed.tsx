import { t } from '../../../i18n/t.ts'
import { EmptyState } from './EmptyState.tsx'

interface Props {
  /** Nothing else on the page has a title. */
  isPage?: boolean
  tryAgain?: () => void
  /** Another try is on its way. */
  isTrying?: boolean
}

/** In place of what could not be loaded. */
export const LoadFailed = ({ isPage, tryAgain, isTrying = false }: Props) => (
  <EmptyState
    icon={{ family: 'Feather', name: 'alert-circle' }}
    title={t('screen:form:Error')}
    isPage={isPage}
    button={tryAgain && { title: t('screen:form:TryAgain'), onPress: tryAgain, loading: isTrying }}
  />
)
