import { t } from '../../../i18n/t.ts'
import { EmptyState } from './EmptyState.tsx'

/** In place of what could not be loaded. */
export const LoadFailed = ({ tryAgain }: { tryAgain?: () => void }) => (
  <EmptyState
    icon={{ family: 'Feather', name: 'alert-circle' }}
    title={t('screen:form:Error')}
    button={tryAgain && { title: t('screen:form:TryAgain'), onPress: tryAgain }}
  />
)
