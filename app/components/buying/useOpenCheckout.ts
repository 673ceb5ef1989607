import { useNavigation } from '@react-navigation/native'
import { useDispatch } from 'react-redux'
import { purchaseIdOf } from '../../domain/buying/purchaseId.ts'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { reInitiateCheckoutScreen } from '../../store/buying/checkout.ts'

/** Begins a new checkout with its address step. */
export function useOpenCheckout() {
  const dispatch = useDispatch()
  const navigation = useNavigation()
  return (params: NonNullable<ListingStackParams['Checkout']>) => {
    // A second quick tap must not empty the checkout that the first one opened.
    if (!navigation.isFocused()) return
    dispatch(reInitiateCheckoutScreen(purchaseIdOf(params)))
    navigate('Checkout', params)
  }
}
