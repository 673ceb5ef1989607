import { t } from './t.ts'

interface Failure {
  readonly type?: string
  readonly status?: number
}

/** What became of an invoice that somebody tried to send. */
export function whyNotBilled({ type, status }: Failure, name: string) {
  if (!status) return t('screen:myListings:InvoiceUnanswered', { name })
  const reason = t('screen:myListings:InvoiceNotBilled', { name })
  return type === 'payout' ? `${reason} ${t('screen:myListings:QuickPayStripeRedirectTitle')}.` : reason
}
