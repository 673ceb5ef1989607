import { useEffect, useRef } from 'react'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { mayReview } from '../../domain/orders/orderGoals.ts'
import { fromHere, navigate } from '../../navigation/service.ts'

/** Long enough to see what the form is about. */
const moment = 400

/** Opens the form by itself for whoever came to write, once the order says that they may. */
export function useReviewAtOnce({ order, role }: OrderProps, isWanted: boolean) {
  const hasOpened = useRef(false)
  const bookingId = order._id
  const isTime = isWanted && mayReview(order, role)
  useEffect(() => {
    if (!isTime || hasOpened.current) return
    const open = fromHere(() => {
      hasOpened.current = true
      navigate('AddReview', { bookingId })
    })
    const timer = setTimeout(open, moment)
    return () => clearTimeout(timer)
  }, [bookingId, isTime])
}
