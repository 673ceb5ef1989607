import { createContext, type ReactNode, use, useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { paymentPageLeft } from '../../../store/buying/checkout.ts'
import { useSelector } from '../../../store/hooks.ts'
import { retrieveShippingRate } from '../../../store/live/shipping.ts'
import { selectHostId } from '../../../store/live/showSelectors.ts'
import { PaymentPage } from '../../buying/PaymentPage.tsx'
import { useLivePaymentSettingsCheck } from '../useLivePaymentSettingsCheck.ts'
import { useSheet } from './useSheet.ts'

function usePaymentSettings(liveId: string) {
  const dispatch = useDispatch()
  const hostId = useSelector(selectHostId(liveId)) ?? ''
  const { hasDefaultPaymentMethod, isMissingSettings } = useLivePaymentSettingsCheck(liveId)
  const settings = useSheet('settings')

  useEffect(() => void dispatch(retrieveShippingRate(liveId)), [dispatch, liveId])

  return {
    ...settings,
    ...useSheet('shippingRates'),
    ...useSheet('shippingAddress'),
    ...useSheet('shippingCost'),
    ...useSheet('store'),
    ...useSheet('inviteToJoinVideo'),
    hostId,
    hasDefaultPaymentMethod,
    isMissingSettings,
    /** Bids and purchases go through here: first comes what is missing. The caller may know better what that is. */
    withSettingsCheck(action: () => void, isMissing = isMissingSettings) {
      if (isMissing) settings.openSettingsModal()
      else action()
    },
  }
}

type PaymentSettings = ReturnType<typeof usePaymentSettings>
const UserPaymentSettingsContext = createContext<PaymentSettings | undefined>(undefined)

/** The sheets around what a buyer needs in a show. */
export function useUserPaymentSettings(): PaymentSettings {
  const settings = use(UserPaymentSettingsContext)
  if (!settings) throw new Error('Nothing is bought here.')
  return settings
}

export function UserPaymentSettingsProvider({ liveId, children }: { liveId: string; children: ReactNode }) {
  const dispatch = useDispatch()
  // Whoever leaves the room has left the page for four payments, too.
  useEffect(() => () => void dispatch(paymentPageLeft(liveId)), [dispatch, liveId])
  return (
    <UserPaymentSettingsContext value={usePaymentSettings(liveId)}>
      {children}
      <PaymentPage purchaseId={liveId} />
    </UserPaymentSettingsContext>
  )
}
