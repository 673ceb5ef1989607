import { TRANSITION_CONFIRM_PAYMENT, TRANSITION_ENQUIRE, type TxRole } from '../../app/domain/orders/orderProcess.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { Refusal, forbidden, notFound } from '../http/refusal.ts'
import type { Call } from '../http/router.ts'
import { command, me, query, show } from '../marketplace/operation.ts'
import { pageOf } from '../marketplace/params.ts'
import { intentOf, isPaid } from '../payments/intents.ts'
import type { Order, User } from '../records.ts'
import { checkProcess, findListing, newOrder } from './newOrder.ts'
import { orderResource } from './orderResource.ts'
import { ruleOf, stateOf } from './process.ts'
import { takeStep } from './steps.ts'

const sideOf = (order: Order, { id }: User): TxRole | undefined => {
  if (order.customerId === id) return 'customer'
  return order.providerId === id ? 'provider' : undefined
}

/** An order is the business of its two sides only. */
export const findOrder = (call: Call, id = '') => {
  const user = me(call)
  const order = call.services.store.get('orders', id)
  if (!order) throw notFound()
  const side = sideOf(order, user)
  if (!side) throw forbidden()
  return { order, side }
}

const lastTime = ({ transitions }: Order) => transitions.at(-1)?.createdAt ?? ''

export const orderRoutes = [
  command('transactions/initiate', ({ processAlias, transition, params }, ask) => {
    const { store, clock } = ask.services
    const customer = me(ask)
    // Whatever moves money starts at the own backend.
    if (transition !== TRANSITION_ENQUIRE) throw forbidden()
    checkProcess(processAlias)
    const listing = findListing(store, customer, (params as Data | undefined)?.listingId)
    const order = newOrder(customer, listing)
    return orderResource(takeStep(store, order, { transition, by: 'customer', createdAt: clock.iso() }), ask)
  }),

  command('transactions/transition', (fields, ask) => {
    const { store, clock } = ask.services
    const { order, side } = findOrder(ask, idText(fields.id))
    const transition = String(fields.transition)
    const rule = ruleOf(transition)
    if (rule === 'backend') throw forbidden()
    if (rule !== side) throw new Refusal(409, 'transaction-invalid-transition', `${transition} is not for the ${side}.`)
    const isUnpaid = stateOf(order) === 'pending-payment' && !isPaid(intentOf(store, order))
    if (transition === TRANSITION_CONFIRM_PAYMENT && isUnpaid)
      throw new Refusal(402, 'transaction-payment-failed', 'The payment did not succeed.')
    const step = { transition, by: side, createdAt: clock.iso(), params: fields.params as Data } as const
    return orderResource(takeStep(store, order, step), ask)
  }),

  show('transactions/show', ask => orderResource(findOrder(ask, ask.params.id).order, ask)),

  query('transactions/query', ask => {
    const user = me(ask)
    const { only, lastTransitions } = ask.params
    const asked = only && { order: 'customer', sale: 'provider' }[only]
    const found = ask.services.store
      .all('orders')
      .filter(order => {
        const side = sideOf(order, user)
        return (
          side &&
          (!asked || side === asked) &&
          (!lastTransitions || lastTransitions.split(',').includes(order.transitions.at(-1)?.transition ?? ''))
        )
      })
      .toSorted((a, b) => lastTime(b).localeCompare(lastTime(a)))
    const { items, meta } = pageOf(found, ask.params)
    return { resources: items.map(order => orderResource(order, ask)), meta }
  }),
]
