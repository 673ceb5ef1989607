import { getOtherId } from '../../domain/orders/orderProcess.ts'
import { navigate } from '../../navigation/service.ts'
import type { OrderProps } from '../orders/useOrder.ts'

export const openChat = ({ order, role }: OrderProps) =>
  navigate('Messenger', {
    txId: order._id,
    listingId: order.listingId,
    recipientId: getOtherId(order, role),
    asUserType: role,
  })
