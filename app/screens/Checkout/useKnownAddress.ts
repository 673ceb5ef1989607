import { useFocusEffect, useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useDispatch } from 'react-redux'
import { type DeliveryAddress, plainPhone } from '../../domain/address.ts'
import { getAgreedRate, isBought } from '../../domain/orders/purchase.ts'
import { rgxPhoneNumber } from '../../domain/phoneNumber.ts'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { fetchShippingRates } from '../../store/buying/checkout.ts'
import { selectSavedRate } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAllowedShippingCountries } from '../../store/listings/listingSelectors.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { isSoundAddress } from '../../components/buying/addressRules.ts'
import { savedAddressOf, startAddress } from '../../components/buying/startAddress.ts'
import { usePurchase } from './usePurchase.ts'

/**
 * Asks for the rates by itself where the address is known: `isGoingOn` until that fails, or somebody comes back. By then
 * the order may be paid: `isOver`.
 */
export function useKnownAddress(params: NonNullable<ListingStackParams['Checkout']>) {
  const { listingId = '', quantity, bookingId, isAuction, dontSkipWithSavedAddress } = params
  const dispatch = useDispatch()
  const user = useSelector(selectMyUser)
  const countries = useSelector(selectAllowedShippingCountries(listingId))
  const checkout = usePurchase()
  const order = useSelector(state => state.entities.bookings[bookingId ?? ''])
  const rate = useSelector(state => (isAuction ? selectSavedRate(state, listingId) : undefined))
  // What was given for just this comes first: the profile may name another place.
  const given = checkout.addressTo ?? order?.attributes.protectedData?.shippingAddressTo ?? rate?.shippingAddressTo
  const known = given ?? savedAddressOf(user)
  const start = startAddress(user, known)
  // The number of the profile may stand in, but not without being looked at.
  const hasNumber = rgxPhoneNumber.test(plainPhone(known?.phone))
  const isSound = isSoundAddress(start, countries)
  // After signing in anew, a later step may lie on top.
  const isFocused = useIsFocused()
  const [isGoingOn, setIsGoingOn] = useState(
    isFocused && (Boolean(bookingId) || (isSound && hasNumber && !dontSkipWithSavedAddress)),
  )

  const send = (addressTo?: DeliveryAddress) =>
    dispatch(fetchShippingRates({ listingId, addressTo, quantity, isAuction, bookingId }))
  // An order from a bid or an offer has an address of its own.
  const sendKnown = () => send(bookingId ? undefined : start)
  const goOn = useEffectEvent(() => isGoingOn && sendKnown())
  useEffect(() => void goOn(), [])

  const hasLeft = useRef(false)
  useFocusEffect(
    useCallback(() => {
      if (hasLeft.current) setIsGoingOn(false)
      return () => {
        hasLeft.current = true
      }
    }, []),
  )
  const hasFailed = isGoingOn && checkout.result === 'failure'
  // Where address and rate are agreed on, there is nothing to fill in: the order itself could not be read.
  const isUnread = hasFailed && order !== undefined && getAgreedRate(order) !== undefined && given !== undefined
  if (hasFailed && !isUnread) setIsGoingOn(false)
  return {
    isGoingOn,
    isOver: !isGoingOn && isBought(order),
    start,
    hasNumber,
    send,
    tryAgain: isUnread ? sendKnown : undefined,
  }
}
