import { randomBytes } from 'node:crypto'
import type { Call } from '../http/router.ts'
import type { Ticket, User } from '../records.ts'
import { digest } from '../session.ts'

const lifetime = 3_600_000

/** The address of a hosted page. Such a page has no session: the one-time id in its address says who comes, and why. */
export const addressOf = (
  { services: { store, clock }, origin }: Pick<Call, 'services' | 'origin'>,
  page: Ticket['page'],
  user: User,
  wish: Ticket['wish'] = {},
) => {
  const token = randomBytes(24).toString('base64url')
  store.save('tickets', { id: digest(token), page, userId: user.id, expiresAt: clock.now() + lifetime, wish })
  // Under this name the request log hides it.
  return `${origin}/services/payments/pages/${page}?token=${token}`
}

/** Who comes to a page, and why. Nobody with an id that is of another page or out of date. */
export const readTicket = ({ services: { store, clock }, query }: Call, page: Ticket['page']) => {
  const ticket = store.get('tickets', digest(query.token ?? ''))
  const user = ticket?.page === page && ticket.expiresAt > clock.now() ? store.get('users', ticket.userId) : undefined
  return user && { user, ticket: ticket! }
}
