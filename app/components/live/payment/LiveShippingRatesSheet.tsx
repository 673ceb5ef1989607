import { t } from '../../../i18n/t.ts'
import { ScreenSheet } from '../../ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../ui/sheets/SheetBar.tsx'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { LiveRates } from './LiveRates.tsx'

/** How all that somebody buys in a show is sent to them. */
export const LiveShippingRatesSheet = ({ liveId }: { liveId: string }) => {
  const { shippingRatesModal, closeShippingRatesModal } = useUserPaymentSettings()
  const title = t('screen:live:SelectShippingRate')
  return (
    <ScreenSheet
      aria-label={title}
      isOpen={shippingRatesModal}
      close={closeShippingRatesModal}
      bar={<SheetBar title={title} onClose={closeShippingRatesModal} />}
    >
      <LiveRates liveId={liveId} />
    </ScreenSheet>
  )
}
