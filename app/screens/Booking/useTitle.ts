/*
 * Picks the one line that heads a booking page. An order of a show gets a title by role, any other
 * order the text of its latest event or else of its current state.
 */
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { useParties } from '../../components/orders/useParties.ts'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { getCurrentBookingStateProps } from '../../domain/orders/orderState.ts'
import { getTimeline } from '../../domain/orders/orderTimeline.ts'
import { boundEnd } from '../../domain/text.ts'
import { label, t } from '../../i18n/t.ts'
import { useLiveBill } from './useLiveBill.ts'

/** What happened last or, before anything has that people are told of, how the order stands; nothing while it is read. */
export function useTitle(known: OrderProps): string | undefined {
  const { order, role } = known
  const { firstName: displayName } = useParties(known).other
  const { isWaiting, title: liveTitle } = useLiveBill(order)
  // Computed for every order, also where it is not used, because a hook may not stand below the
  // returns that follow.
  const state = useClock(now => getCurrentBookingStateProps(order, role, now)?.label ?? '')
  if (isWaiting) return undefined
  if (order.liveId) {
    const key = role === 'provider' ? 'screen:booking:liveTitleProvider' : 'screen:booking:liveTitleCustomer'
    return t(key, { listingTitle: liveTitle, displayName })
  }
  // The timeline runs from oldest to newest, so the last entry is the latest; an empty one gives
  // undefined and lets the state take over.
  const last = getTimeline(order, role).at(-1)
  return label(last?.text ?? state, { listingTitle: boundEnd(order.listingTitle), displayName })
}
