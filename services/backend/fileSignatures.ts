import { randomUUID } from 'node:crypto'
import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { signatureOf } from '../media/signature.ts'
import { findOrder } from '../orders/orders.ts'
import { caller, post } from './operation.ts'

export const fileSignatureRoutes = [
  /** Lets one photo into the conversation of an order. */
  post('file-signature', call => {
    caller(call)
    findOrder(call, idText((call.body as Data | undefined)?.transactionId))
    const [publicId, timestamp] = [randomUUID(), Math.floor(call.services.clock.now() / 1000)]
    return { signature: signatureOf(publicId, timestamp), apikey: 'local', cloudname: 'local', timestamp, publicId }
  }),
]
