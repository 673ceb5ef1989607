import { LiveErrorSheet } from '../../components/live/payment/LiveErrorSheet.tsx'
import { LivePaymentSettingsSheet } from '../../components/live/payment/LivePaymentSettingsSheet.tsx'
import { LiveShippingAddressSheet } from '../../components/live/payment/LiveShippingAddressSheet.tsx'
import { LiveShippingRatesSheet } from '../../components/live/payment/LiveShippingRatesSheet.tsx'
import { LiveStoreSheet } from '../../components/live/store/LiveStoreSheet.tsx'
import { useSignInFirst } from './useSignInFirst.ts'

/** What a viewer can look at and settle before the show; nothing of it opens by itself. */
export const BuyerSheets = ({ liveId }: { liveId: string }) => {
  useSignInFirst()
  return (
    <>
      <LiveStoreSheet isFromWaitingScreen liveId={liveId} withHostStore={false} />
      <LivePaymentSettingsSheet dontOpenModalAutomatically liveId={liveId} />
      <LiveShippingRatesSheet liveId={liveId} />
      <LiveShippingAddressSheet liveId={liveId} />
      <LiveErrorSheet liveId={liveId} />
    </>
  )
}
