import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { forbidden, notFound } from '../http/refusal.ts'
import type { Call } from '../http/router.ts'
import { toDocument } from '../marketplace/document.ts'
import { type Parties, acceptOffer, makeOffer } from '../orders/offers.ts'
import { orderResource } from '../orders/orderResource.ts'
import type { Order } from '../records.ts'
import { readCents } from './money.ts'
import { caller, post } from './operation.ts'

/** Who speaks comes from the session: a body that says otherwise is refused. */
const partiesOf = (call: Call, { listingId, senderId, recipientId, transitionRole }: Data): Parties => {
  const speaker = caller(call)
  const { store } = call.services
  const listing = store.get('listings', idText(listingId) ?? '')
  const recipient = store.get('users', idText(recipientId) ?? '')
  if (!listing || listing.deleted || !recipient) throw notFound()
  const side = listing.authorId === speaker.id ? 'provider' : 'customer'
  const isTrue = idText(senderId) === speaker.id && transitionRole === side && recipient.id !== speaker.id
  if (!isTrue || (side === 'customer' && recipient.id !== listing.authorId)) throw forbidden()
  return { listing, speaker, side, buyer: side === 'customer' ? speaker : recipient }
}

const negotiate = (path: string, take: (call: Call, parties: Parties, body: Data) => Order) =>
  post(path, call => {
    const body = (call.body ?? {}) as Data
    const parties = partiesOf(call, body)
    return toDocument(
      orderResource(
        call.services.store.together(() => take(call, parties, body)),
        call,
      ),
      {},
    )
  })

export const offerRoutes = [
  negotiate('make-offer', ({ services }, parties, { offerAmount }) =>
    makeOffer(services, parties, readCents('offerAmount', offerAmount)),
  ),
  negotiate('accept-offer', ({ services }, parties) => acceptOffer(services, parties)),
]
