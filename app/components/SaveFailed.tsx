import { t } from '../i18n/t.ts'
import type { StoredError } from '../store/reducer.ts'
import { ErrorBanner } from './ErrorBanner.tsx'
import { StripeErrorBanner } from './StripeErrorBanner.tsx'
import { WarningIcon } from './WarningIcon.tsx'

/** Why nothing was saved, be it the connection or what the payment provider objected to. */
export const SaveFailed = ({ error }: { error: StoredError | null }) =>
  error &&
  (error.status ? (
    <StripeErrorBanner icon={<WarningIcon />} error={error.error} />
  ) : (
    <ErrorBanner icon={<WarningIcon />} text={t('screen:user:NetworkLost')} />
  ))
