import { label, t } from './t.ts'

interface Failure {
  readonly type?: string
  readonly status?: number
  readonly message?: string
}

/** What became of an invoice that somebody tried to send. */
export function whyNotBilled({ type, status, message }: Failure, name: string) {
  if (!status) return t('screen:myListings:InvoiceUnanswered', { name })
  const reason = t('screen:myListings:InvoiceNotBilled', { name })
  return type === 'system' ? `${reason} ${label(message)}` : reason
}
