import type { Data } from '../../app/domain/records/records.ts'
import { idOf } from '../ids.ts'
import type { Message } from '../records.ts'
import type { Services } from '../services.ts'

/** A test may name the order and who writes. */
export const readMessage = ({ order, sender, ...values }: Data): Data => ({
  ...values,
  ...(typeof order === 'string' && { orderId: idOf('orders', order) }),
  ...(typeof sender === 'string' && { senderId: idOf('users', sender) }),
})

/** A question of the buyer, with what else is said of it. */
export const makeMessage = (id: string, values: Data, { store, clock }: Services): Message => {
  const orderId = (values.orderId as string | undefined) ?? idOf('orders', 'order-enquiry')
  return {
    id,
    orderId,
    senderId: store.get('orders', orderId)?.customerId ?? '',
    content: 'Is it well rooted?',
    createdAt: clock.iso(),
    ...values,
  }
}
