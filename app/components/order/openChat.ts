import { navigate } from '../../navigation/service.ts'
import type { OrderProps } from './useOrder.ts'

export const openChat = ({ order: { _id: txId, listingId, providerId, customerId }, role }: OrderProps) =>
  navigate('Messenger', {
    txId,
    listingId,
    recipientId: role === 'provider' ? customerId : providerId,
    asUserType: role,
  })
