import type { Data } from '../../app/domain/records/records.ts'
import type { PutOrder } from './put.ts'
import { saleSeeds } from './sales.ts'

/** What iris buys from fern, the latest first: one order in each state, each for a plant of its own. */
const orders: readonly [state: string, more?: Data][] = [
  ['enquiry'],
  ['purchased'],
  ['negotiation'],
  ['delivered'],
  ['pending-confirm-offer'],
  // Paid later than agreed, so that it does not expire while somebody looks at it.
  [
    'pending-payment',
    {
      steps: ['negotiate-amount', 'provider-accept-offer', 'request-offer-payment'].map(name => `transition/${name}`),
    },
  ],
  ['received-dispute-phase'],
  ['completed'],
  ['disputed'],
  ['reviewed-by-customer'],
  ['reviewed-by-provider'],
  ['payment-expired'],
  ['canceled'],
  ['reviewed'],
]

/** Mostly the state stands in the name: `order-delivered`. */
const order = (state: string, values: Data): PutOrder => ({
  kind: 'order',
  id: `order-${state}`,
  values: { customer: 'iris', state, ...values },
})

export const orderSeeds = (): PutOrder[] => {
  const oldestFirst = saleSeeds()
    .filter(({ values }) => values?.author === 'fern')
    .toReversed()
  const further = oldestFirst.slice(orders.length).map(({ id }) => id)
  return [
    ...orders.map(([state, more], place) => {
      const { id, values } = oldestFirst[place]!
      const isAgreed = /negotiation|offer|pending-payment/.test(state)
      const offer = Math.round(Number(values!.price) * 0.009) * 100
      return order(state, { listing: id, at: `-${2 + 3 * place}h`, ...(isAgreed && { offer }), ...more })
    }),

    // Offers can be accepted for five days.
    ...[4, 6].map((days, place) =>
      order(`offer-${days}-days`, {
        state: 'negotiation',
        listing: further[place],
        offer: 4000,
        at: `-${days}d`,
      }),
    ),
    order('photo', { state: 'purchased', listing: further[2], at: '-2d' }),
    order('unread', {
      state: 'purchased',
      listing: further[3],
      at: '-3d',
      metadata: { messageNotRodeByCustomer: true, messageNotRodeByProvider: true },
    }),
    // The app shows this count before it reads any order.
    ...['iris', 'fern'].map(id => ({ kind: 'user', id, values: { privateData: { messagesBadge: 1 } } })),
    order('own-shipping', { state: 'purchased', listing: 'own-shipping', at: '-5h' }),
    order('live', { state: 'purchased', listing: 'replay-small', live: 'show-replay', at: '-215h' }),
    order('live-2', { state: 'purchased', listing: 'replay-small-2', live: 'show-replay', at: '-214h' }),
    order('pending-confirm', { listing: 'auction-sold', at: '-20h' }),
    order('pending-reserve-confirm', { listing: 'auction-under-reserve', at: '-26h' }),
    {
      kind: 'listing',
      id: 'auction-expired',
      values: {
        author: 'fern',
        createdAt: '-13d',
        state: 'closed',
        price: 2000,
        stock: 1,
        publicData: {
          genus: 'anthurium',
          species: 'Ace of Spades',
          type: 'auction',
          closedAuction: true,
          closedAuctionInt: 1,
          currentAmount: 2600,
          reservePrice: 9500,
          auctionDate: '-6d',
        },
      },
    },
    order('auction-expired', { listing: 'auction-expired', at: '-1d' }),
  ]
}
