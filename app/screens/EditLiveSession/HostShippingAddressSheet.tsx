import { ShippingAddressSheet } from '../../components/live/payment/ShippingAddressSheet.tsx'
import { useOpenShow } from '../../components/live/channel/useRoom.ts'
import { useHostPaymentSettings } from './HostPaymentSettingsProvider.tsx'

/** From where a host sends their plants. */
export const HostShippingAddressSheet = () => {
  const { liveId } = useOpenShow()
  const { shippingAddressModal, closeShippingAddressModal, openSettingsModal } = useHostPaymentSettings()
  return (
    <ShippingAddressSheet
      isOpen={shippingAddressModal}
      close={closeShippingAddressModal}
      route={['EditLiveSession', { liveId, formId: 'address' }]}
      onSaved={openSettingsModal}
    />
  )
}
