// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { waitingSteps } from '../areas.ts'
import { createClock } from '../clock.ts'
import { namedId } from '../ids.ts'
import { stateOf } from '../orders/process.ts'
import type { Broadcast } from '../realtime/channels.ts'
import { seed } from '../seed/seed.ts'
import type { Services } from '../services.ts'
import { createStore } from '../store.ts'
import { heard } from './heard.ts'

const liveId = namedId('listings', 'show-on-air')
const listingId = namedId('listings', 'live-auction')

let said: Broadcast[]
let services: Services
let end: number
// Each test gets its own store and clock, and `end` lies 60 seconds after the time of that clock.
// `said` collects what the services send through their channels, not what the tests themselves say
// by way of `heard`.
beforeEach(() => {
  said = []
  const store = createStore()
  services = {
    store,
    clock: createClock(() => waitingSteps(services)),
    channels: { send: (broadcast: Broadcast) => said.push(broadcast) },
  } as unknown as Services
  seed(services)
  end = services.clock.now() + 60_000
})

const say = (event: string, payload: object) => heard(services, { topic: liveId, event, payload: { ...payload } })
/**
 * The first message puts the plant on screen and empties the shown bids; the second adds the entry
 * in `auctions` that can take a leading bid and end by itself. If the plant has a running auction
 * already, the second message changes nothing.
 */
const start = (finishedAt = end) => {
  say('auctions', { type: 'start', listingId, finishedAt })
  say('listings', { type: 'start-auction', listingId, finishedAt })
}
/**
 * The amount is left unknown so that a case can send text in place of a number.
 */
const bid = (username: string, bidAmount: unknown, bidTimestamp = services.clock.now()) =>
  say('auctions', { type: 'bid', listingId, bidAmount, userId: namedId('users', username), bidTimestamp })
const room = () => services.store.get('shows', liveId)!
const outcome = () => said.map(({ payload: { type, userId, price } }) => [type, userId ?? price])

type Bid = readonly [username: string, amount: unknown, sent: number, cameIn: number]
/** Times in milliseconds, counted from the end. */
test.each<[string, readonly Bid[], winner?: string, price?: number]>([
  [
    'the highest bid',
    [
      ['iris', 40, -9000, -9000],
      ['moss', 30, -8000, -8000],
    ],
    'iris',
    4000,
  ],
  [
    'of equal ones the first to come in',
    [
      ['iris', 40, -8000, -9000],
      ['moss', 40, -9000, -8000],
    ],
    'iris',
    4000,
  ],
  [
    'one that was on its way',
    [
      ['iris', 40, -9000, -9000],
      ['moss', 50, -100, 700],
    ],
    'moss',
    5000,
  ],
  [
    'one by a clock that is ahead',
    [
      ['iris', 40, -9000, -9000],
      ['moss', 50, 800, -200],
    ],
    'moss',
    5000,
  ],
  [
    'none that was sent too late',
    [
      ['iris', 40, -9000, -9000],
      ['moss', 50, 100, 700],
    ],
    'iris',
    4000,
  ],
  [
    'none of the host',
    [
      ['iris', 40, -9000, -9000],
      ['holly', 50, -9000, -8000],
    ],
    'iris',
    4000,
  ],
  [
    'none of a stranger',
    [
      ['nobody', 90, -9000, -9000],
      ['moss', '50', -9000, -8000],
    ],
  ],
  ['nobody', []],
])('an auction is won by %s', (_, bids, winner, price) => {
  // A bid is dropped as late if both its own timestamp and the clock at its arrival lie after the
  // end. So 50 sent at -100 and heard at 700 wins, as does 50 stamped 800 but heard at -200, while
  // 50 sent at 100 and heard at 700 loses to 40.
  start()
  for (const [username, amount, sent, cameIn] of bids) {
    // The clock has to stand at the arrival time before the bid is heard, since `heard` compares
    // that time with the end.
    services.clock.moveTo(end + cameIn)
    bid(username, amount, end + sent)
  }
  // The ending step is due 1000 after the end, so at 900 a late arrival could still count and
  // nothing has been announced.
  services.clock.moveTo(end + 900)
  expect(said).toEqual([])
  services.clock.moveTo(end + 1000)
  const over = ['end-auction', price]
  // A bid of 40 becomes a price of 4000. Without a winner there is one message, with the plant's
  // own price of 2500.
  expect(outcome()).toEqual(winner ? [['end', namedId('users', winner)], over] : [['end-auction', 2500]])
  expect(services.store.get('listings', listingId)).toMatchObject({
    stock: winner ? 0 : 1,
    publicData: { closedAuction: Boolean(winner) },
  })
})

test('nothing that is said moves the end of an auction or takes its bids away', () => {
  start()
  bid('iris', 40)
  // The bid of iris stays in the auction's entry although the second start empties the list on
  // screen. The later 30 is shown there, but does not beat her 40.
  start(end + 60_000)
  bid('moss', 30)
  expect(room().bids).toMatchObject([{ bidAmount: 30 }])
  // The next plant is on screen already.
  say('listings', { type: 'pin', listingId: namedId('listings', 'live-large') })
  services.clock.moveTo(end + 1000)
  expect(outcome()).toEqual([
    ['end', namedId('users', 'iris')],
    ['end-auction', 4000],
  ])
  // Another plant is on screen by now, so the sale adds no closing line to the bids.
  expect(room().bids).toEqual([])
})

test('what there is more of is auctioned again, and each time its winner gets an order', () => {
  const listing = services.store.get('listings', listingId)!
  services.store.save('listings', { ...listing, stock: 2 })
  // The second round can start because the first one's entry leaves the show when it ends. One
  // piece is still in stock then, so the listing is not marked as a closed auction.
  for (const finishedAt of [end, end + 60_000]) {
    start(finishedAt)
    bid('iris', 40)
    services.clock.moveTo(finishedAt + 1000)
  }
  // The messages come in pairs: the winner's, a copy of the bid without a quantity, then the
  // plant's with what is left.
  expect(said.map(({ payload }) => payload.quantity)).toEqual([undefined, 1, undefined, 0])
  const orders = services.store.all('orders').filter(order => order.listingId === listingId)
  expect(orders.map(stateOf)).toEqual(['pending-confirm', 'pending-confirm'])
})

test('a plant that its host takes out of the show is not sold', () => {
  start()
  bid('iris', 40)
  const listing = services.store.get('listings', listingId)!
  services.store.save('listings', { ...listing, state: 'closed' })
  services.clock.moveTo(end + 1000)
  expect(said).toEqual([])
})
