import { createContext, type ReactNode, use } from 'react'
import { useSheet } from '../../components/live/channel/useSheet.ts'
import { usePayoutPage } from '../../components/selling/usePayoutPage.ts'
import { usePayoutWarning } from '../../components/selling/usePayoutWarning.ts'
import { hostReadiness, type Readiness } from '../../domain/live/hostReadiness.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { useSettledShow } from './payment/useSettledShow.ts'

const nothing = () => {}

interface HostPaymentSettings
  extends ReturnType<typeof useSheet<'settings'>>, ReturnType<typeof useSheet<'shippingAddress'>> {
  /** Whether this host can sell. */
  readonly readiness: Readiness
  /** Something is missing before they can. */
  readonly needToFillInfo: boolean
  /** Adding plants passes through here: first comes what is missing. */
  readonly withSettingsCheck: (action: () => void) => void
  readonly openPayoutPage: () => void
}
const HostPaymentSettingsContext = createContext<HostPaymentSettings>({
  readiness: 'unknown',
  needToFillInfo: false,
  withSettingsCheck: action => action(),
  openPayoutPage: nothing,
  settingsModal: false,
  openSettingsModal: nothing,
  closeSettingsModal: nothing,
  shippingAddressModal: false,
  openShippingAddressModal: nothing,
  closeShippingAddressModal: nothing,
})

/** Whether a host can be paid and can send plants, and the sheets in which they complete what is missing. */
export const useHostPaymentSettings = () => use(HostPaymentSettingsContext)

/** Keeps the show closed, too, while its host is not ready. */
export const HostPaymentSettingsProvider = ({ liveId, children }: { liveId: string; children: ReactNode }) => {
  useSettledShow(liveId)
  usePayoutWarning(true)
  const settings = useSheet('settings')
  const shippingAddress = useSheet('shippingAddress')
  const { openPayoutPage, webSheet } = usePayoutPage()
  const readiness = useSelector(state => hostReadiness(selectMyUser(state)))
  const needToFillInfo = readiness === 'incomplete'
  const withSettingsCheck = (action: () => void) => (needToFillInfo ? settings.openSettingsModal() : action())
  return (
    <HostPaymentSettingsContext
      value={{ ...settings, ...shippingAddress, readiness, needToFillInfo, withSettingsCheck, openPayoutPage }}
    >
      {children}
      {webSheet}
    </HostPaymentSettingsContext>
  )
}
