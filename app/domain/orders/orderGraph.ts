/** The order process: its states, and where each step leads from them. All that is known of it derives from here. */
export const txProcessGraph = {
  id: 'flex-product-default-process/release-1',
  initial: 'initial',
  states: {
    initial: {
      on: {
        'transition/enquire': 'enquiry',
        'transition/request-payment': 'pending-payment',
        'transition/negotiate-amount': 'negotiation',
      },
    },
    'under-reserve-bidded': { on: { 'transition/request-payment-after-reserve-bid': 'pending-reserve-confirm' } },
    bidded: { on: { 'transition/request-payment-after-bid': 'pending-confirm' } },
    'pending-reserve-confirm': {
      on: {
        'transition/accept-reserve-bid': 'pending-confirm',
        'transition/expire-reserve-pending': 'auction-expired',
        'transition/negotiate-amount': 'negotiation',
      },
    },
    'pending-confirm': {
      on: {
        'transition/request-payment': 'pending-payment',
        'transition/force-payment': 'purchased',
      },
    },
    enquiry: {
      on: {
        'transition/request-payment-after-enquiry': 'pending-payment',
        'transition/negotiate-amount-after-enquiry': 'negotiation',
      },
    },
    negotiation: {
      on: {
        'transition/customer-update-offer': 'negotiation',
        'transition/provider-update-offer': 'negotiation',
        'transition/provider-accept-offer': 'pending-confirm-offer',
        'transition/customer-accept-offer': 'pending-confirm-offer',
      },
    },
    'pending-confirm-offer': {
      on: {
        'transition/force-payment': 'purchased',
        'transition/request-offer-payment': 'pending-payment',
        'transition/auto-payment': 'purchased',
      },
    },
    'pending-payment': {
      on: {
        'transition/expire-payment': 'payment-expired',
        'transition/confirm-payment': 'purchased',
        'transition/auto-payment': 'purchased',
      },
    },
    'payment-expired': {},
    purchased: {
      on: {
        'transition/mark-delivered': 'delivered',
        'transition/mark-received-from-purchased': 'received-dispute-phase',
        'transition/auto-cancel': 'canceled',
        'transition/cancel': 'canceled',
      },
    },
    delivered: {
      on: {
        'transition/mark-received': 'received-dispute-phase',
        'transition/auto-mark-received': 'received',
        'transition/dispute': 'disputed',
      },
    },
    'received-dispute-phase': {
      on: {
        'transition/mark-received-from-disputed': 'received',
        'transition/auto-mark-received-from-dispute-phase': 'received',
        'transition/received-dispute': 'disputed',
      },
    },
    disputed: {
      on: {
        'transition/auto-cancel-from-disputed': 'canceled',
        'transition/cancel-from-disputed': 'canceled',
        'transition/mark-received-from-disputed': 'received',
      },
    },
    canceled: {},
    received: { on: { 'transition/auto-complete': 'completed' } },
    completed: {
      on: {
        'transition/expire-review-period': 'reviewed',
        'transition/review-1-by-customer': 'reviewed-by-customer',
        'transition/review-1-by-provider': 'reviewed-by-provider',
      },
    },
    'reviewed-by-customer': {
      on: {
        'transition/review-2-by-provider': 'reviewed',
        'transition/expire-provider-review-period': 'reviewed',
      },
    },
    'reviewed-by-provider': {
      on: {
        'transition/review-2-by-customer': 'reviewed',
        'transition/expire-customer-review-period': 'reviewed',
      },
    },
    reviewed: { type: 'final' },
  },
} as const

/**
 * `as const` on the graph keeps the literal names, and the types below are computed from them. A
 * step or state that is added to the graph joins these types without a second edit.
 */
type States = typeof txProcessGraph.states
/**
 * The conditional type goes through a union of states one by one. A state without `on`, such as
 * canceled or reviewed, yields never and so drops out of the result.
 */
type StepsOf<State> = State extends { readonly on: infer Steps } ? Steps : never
/**
 * The test against unknown is always met; it is there to make TypeScript take the members of a
 * union one by one. Without it, `keyof` would see the keys that the members have in common, and
 * the step maps of the states share none.
 */
type Values<T> = T extends unknown ? T[keyof T] : never
/**
 * The same distribution for keys: the keys of every member, not the ones shared by all.
 */
type Keys<T> = T extends unknown ? keyof T : never

/**
 * A union with one map of steps for each state that has any.
 */
type Steps = StepsOf<States[keyof States]>
export type TransitionName = Keys<Steps>
/**
 * Both halves are needed. `initial` and `bidded` are keys that no step leads to, while
 * `auction-expired` is led to by a step but has no entry of its own.
 */
export type OrderState = keyof States | Values<Steps>

/**
 * Pairs of a step and its target, flattened in the order in which the graph is written. States
 * without `on` add nothing. The cast is needed because Object.entries widens the names to string.
 * A step that starts from two states gives two pairs: `transition/force-payment` comes once from
 * pending-confirm and once from pending-confirm-offer, both times with purchased.
 */
const steps = Object.values(txProcessGraph.states).flatMap(
  state => ('on' in state ? Object.entries(state.on) : []) as [TransitionName, OrderState][],
)

/** Every step of the graph in its order; one that starts from two states stands there twice. */
export const TRANSITIONS = steps.map(([name]) => name)

// A step leads to the same state from wherever it starts.
const targets: ReadonlyMap<string, OrderState> = new Map(steps)

/** The state that a step leads to; none for steps outside of the graph, such as bids. */
export const stateAfter = (transition: string | undefined) => targets.get(transition ?? '')
