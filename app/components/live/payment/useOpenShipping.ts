import { useSelector } from '../../../store/hooks.ts'
import { selectMyUser } from '../../../store/users/currentUserSelectors.ts'
import { isSoundAddress } from '../../buying/addressRules.ts'
import { savedAddressOf } from '../../buying/startAddress.ts'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'

/** Leads to the rates, or first to the address where none is saved to which anything can be sent. */
export function useOpenShipping() {
  const { closeSettingsModal, openShippingRatesModal, openShippingAddressModal } = useUserPaymentSettings()
  const address = savedAddressOf(useSelector(selectMyUser))
  return () => {
    closeSettingsModal()
    if (isSoundAddress(address)) openShippingRatesModal()
    else openShippingAddressModal()
  }
}
