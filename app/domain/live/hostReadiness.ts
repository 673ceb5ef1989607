import type { MyUser } from '../records/records.ts'

/** Whether plants can be sent from a host, and their money to them; "unknown" until all of that was read. */
export type Readiness = 'unknown' | 'incomplete' | 'unverified' | 'ready'

/** That somebody has no payout account is an answer, while of one that could not be read nothing is known. */
export function hostReadiness({ id, protectedData, stripeConnected, isStripeAccountNotValid }: MyUser): Readiness {
  if (!id) return 'unknown'
  if (!protectedData?.address || !stripeConnected) return 'incomplete'
  if (isStripeAccountNotValid === undefined) return 'unknown'
  return isStripeAccountNotValid ? 'unverified' : 'ready'
}
