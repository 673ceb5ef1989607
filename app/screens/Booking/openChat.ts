/*
 * Opens the messenger for an order, with the customer as recipient for a provider and the provider
 * otherwise.
 */
import type { OrderProps } from '../../components/order/useOrder.ts'
import { navigate } from '../../navigation/service.ts'

export const openChat = ({ order: { _id: txId, listingId, providerId, customerId }, role }: OrderProps) =>
  navigate('Messenger', {
    txId,
    listingId,
    recipientId: role === 'provider' ? customerId : providerId,
    asUserType: role,
  })
