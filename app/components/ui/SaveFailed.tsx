import { label, t } from '../../i18n/t.ts'
import type { StoredError } from '../../store/reducer.ts'
import { ErrorBanner } from './ErrorBanner.tsx'
import { StripeErrorBanner } from './StripeErrorBanner.tsx'
import { WarningIcon } from './WarningIcon.tsx'

/** Why nothing was saved, be it the connection or what the payment provider objected to. */
export const SaveFailed = ({ error }: { error: StoredError | null }) => {
  if (!error) return null
  const reason = error.type === 'system' ? label(error.message) : !error.status && t('screen:user:NetworkLost')
  return reason ? (
    <ErrorBanner icon={<WarningIcon />} text={reason} />
  ) : (
    <StripeErrorBanner icon={<WarningIcon />} error={error.error} />
  )
}
