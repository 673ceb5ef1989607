import { StyleSheet } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE } from '../../ui/theme.ts'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { ShippingAddressSheet } from './ShippingAddressSheet.tsx'

/** No rate is asked for before the address is saved: the plants go to that one. */
export const LiveShippingAddressSheet = ({ liveId }: { liveId: string }) => {
  const { shippingAddressModal, closeShippingAddressModal, openShippingRatesModal } = useUserPaymentSettings()
  return (
    <ShippingAddressSheet
      isOpen={shippingAddressModal}
      close={closeShippingAddressModal}
      route={['LiveSessionWaiting', { liveId }]}
      onSaved={openShippingRatesModal}
    >
      <AppText center style={styles.words}>
        {t('screen:live:UserPaymentShippingDescription')}
      </AppText>
    </ShippingAddressSheet>
  )
}

const styles = StyleSheet.create({ words: { marginBottom: BASE } })
