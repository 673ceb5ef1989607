import { readEvent } from '../../app/domain/live/events.ts'
import type { Broadcast } from '../realtime/channels.ts'
import type { Services } from '../services.ts'
import { hearAuction, hearPlant } from './auctions.ts'
import { hearLine } from './chat.ts'
import { findShow } from './shows.ts'

/** What people say on the channel of a show, as it comes in: the services are a party there. */
export const heard = ({ store, clock }: Services, { topic, event, payload }: Broadcast) => {
  const show = findShow(store, topic)
  const said = show && readEvent(event, payload)
  if (!said) return
  const next = () => {
    if (said.event === 'chat') return hearLine(show, said.payload, payload)
    if (said.event === 'auctions') return hearAuction(store, show, said.payload, payload, clock.now())
    return said.event === 'listings' ? hearPlant(store, show, said.payload, payload) : show
  }
  const after = next()
  if (after !== show) store.save('shows', after)
}
