import type { PayoutAccount } from '../records.ts'

/** An account that may sell and be paid out, one that still waits for its verification, or a refused one. */
export const payoutAccount = (status: 'active' | 'pending' | 'inactive', currency = 'usd'): PayoutAccount => ({
  charges_enabled: status === 'active',
  payouts_enabled: status === 'active',
  capabilities: { card_payments: status, transfers: status, klarna_payments: status },
  default_currency: currency,
})
