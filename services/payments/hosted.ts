import type { Data } from '../../app/domain/records/records.ts'
import { escapeHtml } from '../cms/html.ts'
import { json, page } from '../http/answer.ts'
import { Refusal } from '../http/refusal.ts'
import { type Call, type Route, route } from '../http/router.ts'
import type { Ticket, User } from '../records.ts'
import { digest } from '../session.ts'
import { hostedPage } from './page.ts'
import { readTicket } from './tickets.ts'

interface Visit {
  readonly call: Call
  readonly user: User
  readonly wish: Ticket['wish']
}

interface Hosted {
  /** Where the way back leads, without having done anything; a path of the web site, or an address from elsewhere. */
  readonly back: string | ((wish: Ticket['wish']) => string)
  readonly title: string
  readonly show: (visit: Visit) => string
  /** Does what the page is for; the person then goes on to where it says. */
  readonly send: (visit: Visit, form: Data) => string
}

const gone = 'This page is no longer valid. Please go back to Fernquill and open it again.'

const addressFrom = (origin: string, to: string) => (/^[a-z][a-z\d+.-]*:/i.test(to) ? to : origin + to)

/** A page of the payment provider: it can be looked at until its form was sent once with success. */
export const hosted = (name: Ticket['page'], { back, title, show, send }: Hosted): Route[] => {
  const path = `/services/payments/pages/${name}`
  return [
    route('GET', path, call => {
      const found = readTicket(call, name)
      const isOpen = found && !found.ticket.done
      const content = isOpen
        ? show({ call, user: found.user, wish: found.ticket.wish })
        : `<h1 class="strong">${escapeHtml(title)}</h1><p>${gone}</p>`
      const way = typeof back === 'string' ? back : back(found?.ticket.wish ?? {})
      return page(hostedPage({ title, back: addressFrom(call.origin, way), content }), isOpen ? 200 : 410)
    }),
    route('POST', path, call => {
      const { store } = call.services
      const found = readTicket(call, name)
      const done = found?.ticket.done
      const fields = (call.body ?? {}) as Data
      const form = digest(JSON.stringify([call.query.token, fields]))
      // The answer may have got lost: whoever sends the same again hears the same, and nothing is done twice.
      if (done?.form === form) return json({ url: done.url })
      if (!found || done) throw new Refusal(410, 'page-gone', gone)
      const { user, ticket } = found
      return store.together(() => {
        const url = addressFrom(call.origin, send({ call, user, wish: ticket.wish }, fields))
        store.save('tickets', { ...ticket, done: { form, url } })
        return json({ url })
      })
    }),
  ]
}
