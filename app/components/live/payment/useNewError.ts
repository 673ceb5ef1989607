import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useSelector } from '../../../store/hooks.ts'
import { selectPaymentState, selectShipping } from '../../../store/live/purchaseSelectors.ts'
import type { StoredError } from '../../../store/reducer.ts'

/**
 * Tells of each failure once. Rates are also read unasked, as after a purchase: that they did not come matters to
 * whoever waits for them. Of a purchase that fails while another page lies on top, an alert tells there.
 */
export function useNewError(liveId: string, isWaitingForRates: boolean, tell: (error: StoredError) => void) {
  const navigation = useNavigation()
  const payment = useSelector(state => selectPaymentState(liveId)(state).error)
  const shipping = useSelector(state => selectShipping(liveId)(state).error)
  const known = useRef({ payment, shipping })
  const look = useEffectEvent(({ payment, shipping }: typeof known.current) => {
    const before = known.current
    known.current = { payment, shipping }
    const isOfRates = payment === before.payment
    const error = !isOfRates ? payment : shipping !== before.shipping && isWaitingForRates ? shipping : null
    if (error && (isOfRates || navigation.isFocused())) tell(error)
  })
  useEffect(() => look({ payment, shipping }), [payment, shipping])
}
