import { t } from '../../../i18n/t.ts'
import { ScreenSheet } from '../../ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../ui/sheets/SheetBar.tsx'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { BillingSettings } from './BillingSettings.tsx'
import { useAskForMissing } from './useAskForMissing.ts'

interface Props {
  liveId: string
  /** It waits until somebody asks for it. */
  dontOpenModalAutomatically?: boolean
}

/** What a buyer needs before they can bid or buy in a show. */
export const LivePaymentSettingsSheet = ({ liveId, dontOpenModalAutomatically = false }: Props) => {
  const { settingsModal, closeSettingsModal } = useUserPaymentSettings()
  useAskForMissing(liveId, !dontOpenModalAutomatically)
  const title = t('screen:live:SavePaymentInfo')
  return (
    <ScreenSheet
      isFitted
      aria-label={title}
      isOpen={settingsModal}
      close={closeSettingsModal}
      bar={<SheetBar title={title} onClose={closeSettingsModal} />}
    >
      <BillingSettings liveId={liveId} />
    </ScreenSheet>
  )
}
