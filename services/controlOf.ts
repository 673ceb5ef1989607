import type { FaultOrder } from './control/faults.ts'
import type { LoggedRequest } from './control/requests.ts'
import { stateOf } from './orders/process.ts'
import { isPaid } from './payments/intents.ts'
import type { Kind, Kinds } from './records.ts'
import { createControl } from './testing.ts'

/** The local services' control for tests. */
export function controlOf(url: string) {
  const call = createControl(url)
  const data = <K extends Kind>(kind: K): Promise<Kinds[K][]> => call('GET', `data/${kind}`)
  return {
    reset: (seed: 'full' | 'people' = 'full') => call('POST', 'reset', { seed }),
    names: (): Promise<Record<'users' | 'listings' | 'orders' | 'shows', Record<string, string>>> =>
      call('GET', 'names'),
    put: (kind: string, values: object, id?: string) => call('POST', 'put', { kind, id, values }),
    data,
    /** What somebody has ordered, and every amount that was taken for it or given back: to see that nobody pays twice. */
    async boughtBy(username: string) {
      const [users, orders, intents] = await Promise.all([data('users'), data('orders'), data('intents')])
      const buyer = users.find(({ metadata }) => metadata.username === username)!
      return orders
        .filter(({ customerId }) => customerId === buyer.id)
        .map(order => {
          const { id, listingId } = order
          const taken = intents.filter(intent => intent.orderId === id && isPaid(intent))
          const refunds = taken.filter(({ status }) => status === 'refunded').map(({ amount }) => amount)
          return { id, listingId, state: stateOf(order), charges: taken.map(({ amount }) => amount), refunds }
        })
    },
    fail: (fault: FaultOrder & { path: string }) => call('POST', 'fail', fault),
    /** Takes all faults back. */
    mend: () => call('DELETE', 'fail'),
    /** Requests that are `held` go on: what shows meanwhile is there for as long as a test looks. */
    release: () => call('POST', 'release'),
    /** Moves the services' time on by milliseconds; the page has a clock of its own. */
    advance: (advance: number) => call('POST', 'clock', { advance }),
    /** The services say something on a channel, as if another device did. */
    broadcast: (topic: string, event: string, payload: object) => call('POST', 'realtime', { topic, event, payload }),
    /** The channel fails for all who are there. */
    channelError: (topic: string) => call('POST', 'realtime', { topic, error: true }),
    /** All channels break, and for so many milliseconds nobody gets through. */
    cut: (cut: number) => call('POST', 'realtime', { cut }),
    /** Breaks the connections on which this person is present. Take the page offline first, else it is back at once. */
    cutOff: (user: string) => call('POST', 'realtime', { cut: 0, user }),
    /** `*` in the path stands for any run of characters. */
    requests: (path: string): Promise<LoggedRequest[]> => call('GET', `requests?path=${encodeURIComponent(path)}`),
  }
}
