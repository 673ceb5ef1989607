import type { Data } from '../../app/domain/records.ts'
import { escapeHtml } from '../cms/html.ts'
import { json, page } from '../http/answer.ts'
import { Refusal } from '../http/refusal.ts'
import { type Call, type Route, route } from '../http/router.ts'
import type { Ticket, User } from '../records.ts'
import { hostedPage } from './page.ts'
import { readTicket } from './tickets.ts'

interface Visit {
  readonly call: Call
  readonly user: User
  readonly wish: Ticket['wish']
}

interface Hosted {
  /** Where the way back leads, without having done anything. */
  readonly back: string
  readonly title: string
  readonly show: (visit: Visit) => string
  /** Does what the page is for; the person then goes on to the given path of the web site. */
  readonly send: (visit: Visit, form: Data) => string
}

const gone = 'This page is no longer valid. Please go back to Fernquill and open it again.'

/** A page of the payment provider: it can be looked at until its form was sent once with success. */
export const hosted = (name: Ticket['page'], { back, title, show, send }: Hosted): Route[] => {
  const path = `/services/payments/pages/${name}`
  return [
    route('GET', path, call => {
      const found = readTicket(call, name)
      const content = found ? show({ call, ...found }) : `<h1 class="strong">${escapeHtml(title)}</h1><p>${gone}</p>`
      return page(hostedPage({ title, back: call.origin + back, content }), found ? 200 : 410)
    }),
    route('POST', path, call => {
      const { store } = call.services
      const found = readTicket(call, name)
      if (!found) throw new Refusal(410, 'page-gone', gone)
      const next = store.together(() => {
        store.remove('tickets', found.id)
        return send({ call, ...found }, (call.body ?? {}) as Data)
      })
      return json({ url: call.origin + next })
    }),
  ]
}
