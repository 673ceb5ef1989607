import { now } from '../../device/clock'
import { getCurrentBookingStateProps } from '../../domain/orders/orderState.ts'
import { useClock } from '../ui/hooks/useClock.ts'
import type { OrderProps } from './useOrder.ts'

/** How an order stands, for whoever looks. Offers grow old while somebody does. */
export function useOrderState({ order, role }: OrderProps) {
  const stateAt = (time: number) => getCurrentBookingStateProps(order, role, time)
  useClock(time => stateAt(time)?.label ?? '')
  return stateAt(now())
}
