import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { Refusal, forbidden, invalid } from '../http/refusal.ts'
import { sendMail, support } from '../mails.ts'
import { findOrder } from '../orders/orders.ts'
import { stateOf } from '../orders/process.ts'
import { caller, post } from './operation.ts'

export const orderMailRoutes = [
  post('dispute', call => {
    caller(call)
    const { transactionId, disputeReason } = (call.body ?? {}) as Data
    const { order, side } = findOrder(call, idText(transactionId))
    if (side !== 'customer') throw forbidden()
    if (stateOf(order) !== 'disputed') throw new Refusal(409, 'order-not-disputed')
    sendMail(call.services, support, 'dispute', { transactionId: order.id, disputeReason })
    return {}
  }),

  post('tx-export', call => {
    const { email } = caller(call)
    const { readyToShipOnly, date, rangeLabel } = (call.body ?? {}) as Data
    const isTime = date === null || !Number.isNaN(Date.parse(String(date)))
    if (typeof readyToShipOnly !== 'boolean' || !isTime) throw invalid('readyToShipOnly, date: which orders?')
    sendMail(call.services, email, 'order-export', { readyToShipOnly, date, rangeLabel })
    return {}
  }),
]
