import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import type { DeliveryAddress } from '../../domain/address.ts'
import { txIsPurchased } from '../../domain/orders/orderProcess.ts'
import { fetchIntlShippingAddress } from '../../store/app.ts'
import { useSelector } from '../../store/hooks.ts'

/**
 * Where a seller is to send the plant, until it is on its way. Whoever ships by themselves sends it to the buyer, also
 * abroad; with a label of ours, what leaves the country goes to our export partner first.
 */
export function useShipTo({ order, role }: OrderProps): DeliveryAddress | 'missing' | undefined {
  const { protectedData, metadata } = order.attributes
  const isWaiting = role === 'provider' && txIsPurchased(order)
  const isExported = isWaiting && !protectedData?.ownShipping && metadata?.isInternationalShipping === true

  const dispatch = useDispatch()
  const exporter = useSelector(({ App }) => App.intlShippingAddress)
  const isMissing = isExported && !exporter
  useEffect(() => {
    if (isMissing) dispatch(fetchIntlShippingAddress())
  }, [dispatch, isMissing])

  if (isExported) return exporter ?? 'missing'
  return isWaiting && protectedData?.ownShipping ? protectedData.shippingAddressTo : undefined
}
