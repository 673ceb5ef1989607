import type { PaymentMethod } from '../../domain/records/records.ts'
import type { Entity, Included } from '../resources.ts'

/** What of the person who pays stands in their record: at most one card. */
export function savedCardOf(customer: Entity<'stripeCustomer'> | undefined, related: Included) {
  const methodId = customer?.relationships.defaultPaymentMethod
  const method = related.stripePaymentMethod?.[methodId ?? ''] as PaymentMethod | undefined
  return {
    stripeCustomerId: customer?.id,
    stripeCustomerDefaultPaymentMethodId: methodId,
    cardPaymentMethods: method && [method],
  }
}
