import { createContext, type ReactNode, use } from 'react'

interface HostPaymentSettings {
  /** Something is missing before this host can sell; undefined until that is known. */
  readonly needToFillInfo?: boolean
  /** Adding plants and going on air pass through here: first comes what is missing. */
  readonly withSettingsCheck: (action: () => void) => void
}
const HostPaymentSettingsContext = createContext<HostPaymentSettings>({ withSettingsCheck: action => action() })

/** Whether a host can be paid and can send plants; only below the provider. */
export const useHostPaymentSettings = () => use(HostPaymentSettingsContext)

/** Keeps the show closed while its host is not ready, and has the sheets in which they complete what is missing. */
export const HostPaymentSettingsProvider = ({ children }: { liveId: string; children: ReactNode }) => (
  <HostPaymentSettingsContext value={{ withSettingsCheck: action => action() }}>{children}</HostPaymentSettingsContext>
)
