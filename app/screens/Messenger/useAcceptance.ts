/*
 * Takes from the store whether accepting is under way and what went wrong, and reports an error
 * only until it is marked as told. The one already there at mounting counts as told from the
 * start.
 */
import { useState } from 'react'
import { useDispatch } from 'react-redux'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { getStandingOffer } from '../../domain/buying/offers.ts'
import { useSelector } from '../../store/hooks.ts'
import { acceptOffer, selectOrderPage } from '../../store/orders/orders.ts'

/** Agreeing to the price of an order. What went wrong earlier is told once. */
export function useAcceptance({ order }: OrderProps) {
  const dispatch = useDispatch()
  const { errorOnOffer, isLoadingOffer: isAccepting } = useSelector(selectOrderPage(order._id))
  // Errors are compared by identity, so a new error object is told even if its message is the
  // same.
  const [told, setTold] = useState(errorOnOffer)
  return {
    isAccepting,
    error: errorOnOffer === told ? null : errorOnOffer,
    accept: () => dispatch(acceptOffer(order._id, getStandingOffer(order)?.price)),
    forget: () => setTold(errorOnOffer),
  }
}
