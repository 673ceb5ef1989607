/**
 * What the payment provider answered. A failure is a status, as from the services: 402 for a refused card, with the
 * bank's reason as its code, and 0 when no answer came.
 */
export type PaymentAnswer<T> =
  | { readonly ok: true; readonly value: T }
  | { readonly ok: false; readonly status: number; readonly body?: { readonly errors: readonly { code?: string }[] } }

interface Problem {
  readonly type?: string | null
  readonly code?: string | null
  readonly declineCode?: string | null
}

export function paymentFailure({ type, code, declineCode }: Problem): PaymentAnswer<never> {
  const reason = declineCode ?? code ?? undefined
  const status = { card_error: 402, invalid_request_error: 400 }[type ?? ''] ?? (declineCode ? 402 : 0)
  return { ok: false, status, body: { errors: [{ code: reason }] } }
}
