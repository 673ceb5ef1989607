import { t } from '../../../i18n/t.ts'
import { EmptyState } from './EmptyState.tsx'

interface Props {
  tryAgain?: () => void
  /** Another try is on its way. */
  isTrying?: boolean
}

/** In place of what could not be loaded. */
export const LoadFailed = ({ tryAgain, isTrying = false }: Props) => (
  <EmptyState
    icon={{ family: 'Feather', name: 'alert-circle' }}
    title={t('screen:form:Error')}
    button={tryAgain && { title: t('screen:form:TryAgain'), onPress: tryAgain, loading: isTrying }}
  />
)
