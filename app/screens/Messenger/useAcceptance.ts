import { useState } from 'react'
import { useDispatch } from 'react-redux'
import type { OrderProps } from '../../components/order/useOrder.ts'
import { getStandingOffer } from '../../domain/offers.ts'
import { useSelector } from '../../store/hooks.ts'
import { acceptOffer } from '../../store/offers.ts'
import { selectOrderPage } from '../../store/orders.ts'

/** Agreeing to the price of an order. What went wrong earlier is told once. */
export function useAcceptance({ order }: OrderProps) {
  const dispatch = useDispatch()
  const { errorOnOffer, isLoadingOffer: isAccepting } = useSelector(selectOrderPage(order._id))
  const [told, setTold] = useState(errorOnOffer)
  return {
    isAccepting,
    error: errorOnOffer === told ? null : errorOnOffer,
    accept: () => dispatch(acceptOffer(order._id, getStandingOffer(order)?.price)),
    forget: () => setTold(errorOnOffer),
  }
}
