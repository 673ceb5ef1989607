import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useUserPaymentSettings } from '../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'

/** Whoever loses their session over what they settle goes on with it once they have signed in; without that it closes. */
export function useSignInFirst() {
  const { settingsModal, shippingRatesModal, shippingAddressModal, ...sheets } = useUserPaymentSettings()
  const isDue =
    !useSelector(selectCurrentUserIsSignedIn) && (settingsModal || shippingRatesModal || shippingAddressModal)
  const isFocused = useIsFocused()
  const isAsked = useRef(false)
  const ask = useEffectEvent(() => {
    if (!isAsked.current) navigate('SignInModal')
    else {
      sheets.closeSettingsModal()
      sheets.closeShippingRatesModal()
      sheets.closeShippingAddressModal()
    }
    isAsked.current = !isAsked.current
  })
  useEffect(() => {
    if (isDue && isFocused) ask()
    if (!isDue) isAsked.current = false
  }, [isDue, isFocused])
}
