import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isConnected } from '../../../device/lifecycle/connection'
import { label, t } from '../../../i18n/t.ts'
import type { StoredError } from '../../../store/reducer.ts'
import { Button } from '../../ui/Button.tsx'
import { ErrorBanner } from '../../ui/ErrorBanner.tsx'
import { useBottomRoom } from '../../ui/hooks/useBottomRoom.ts'
import { Icon } from '../../ui/Icon.tsx'
import { MaterialIcon } from '../../ui/MaterialIcon.tsx'
import { ScreenSheet } from '../../ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../ui/sheets/SheetBar.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { useOpenShow } from '../channel/useRoom.ts'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { useNewError } from './useNewError.ts'
import { useOpenShipping } from './useOpenShipping.ts'

const { ERROR } = materialTheme.COLORS
const icons: Readonly<Record<string, React.ReactNode>> = {
  payment: <Icon family="Feather" name="credit-card" size={45} color={ERROR} />,
  shipping: <MaterialIcon name="truck-fast" size={40} color={ERROR} />,
}

/** Why there are no rates, or why a purchase came to nothing. */
export const LiveErrorSheet = ({ liveId }: { liveId: string }) => {
  const [error, setError] = useState<StoredError>()
  const [isOpen, setIsOpen] = useState(false)
  const { shippingRatesModal, ...sheets } = useUserPaymentSettings()
  const isInRoom = useOpenShow().liveId === liveId
  useNewError(liveId, shippingRatesModal, error => {
    // The room itself tells that the connection is lost, and the rates come with it. They may have opened unasked.
    if (error.type === 'shipping' && isInRoom && !isConnected()) return
    // Nobody is taken out of the address that they type: with that they are asked for anew.
    if (error.type === 'shipping' && sheets.shippingAddressModal) return sheets.closeShippingRatesModal()
    sheets.closeSettingsModal()
    sheets.closeShippingRatesModal()
    sheets.closeShippingAddressModal()
    setError(error)
    setIsOpen(true)
  })
  const close = () => setIsOpen(false)
  return (
    <ScreenSheet
      isFitted
      aria-label={label(error?.message)}
      isOpen={isOpen}
      close={close}
      bar={<SheetBar onClose={close} />}
    >
      <Reason {...error} close={close} />
    </ScreenSheet>
  )
}

const Reason = ({ type = '', message, close }: StoredError & { close: () => void }) => {
  const { openSettingsModal, openShippingAddressModal } = useUserPaymentSettings()
  const openShipping = useOpenShipping()
  const instead = (open: () => void) => () => {
    close()
    open()
  }
  return (
    <View style={[styles.content, useBottomRoom()]}>
      <ErrorBanner icon={icons[type]} text={label(message)} style={styles.banner} />
      {type === 'shipping' ? (
        <>
          <Button title={t('screen:form:TryAgain')} onPress={instead(openShipping)} />
          <Button secondary title={t('screen:live:SetShippingAddress')} onPress={instead(openShippingAddressModal)} />
        </>
      ) : (
        <Button secondary title={t('screen:live:SavePaymentInfo')} onPress={instead(openSettingsModal)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: BASE, gap: BASE * 0.75 },
  banner: { alignSelf: 'stretch', marginVertical: 0 },
})
