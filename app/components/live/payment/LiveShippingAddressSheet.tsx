import { StyleSheet, View } from 'react-native'
import { KeyboardScroll } from '../../../device/input/KeyboardScroll'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectMyUser } from '../../../store/users/currentUserSelectors.ts'
import { updateUser } from '../../../store/users/user.ts'
import { AddressFormFields } from '../../buying/AddressFormFields.tsx'
import { savedAddressOf, startAddress } from '../../buying/startAddress.ts'
import { useAddressForm } from '../../buying/useAddressForm.ts'
import { Button } from '../../ui/Button.tsx'
import { Locked } from '../../ui/form/Locked.tsx'
import { MistakesInView } from '../../ui/form/MistakesInView.tsx'
import { useErrorInView } from '../../ui/form/useErrorInView.ts'
import { useSave } from '../../ui/form/useSave.ts'
import { useBottomRoom } from '../../ui/hooks/useBottomRoom.ts'
import { SaveFailed } from '../../ui/SaveFailed.tsx'
import { ScreenSheet } from '../../ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../ui/sheets/SheetBar.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE } from '../../ui/theme.ts'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'

/** What was typed stays until the room closes. No rate is asked for before the address is saved: the plants go to that one. */
export const LiveShippingAddressSheet = ({ liveId }: { liveId: string }) => {
  const { shippingAddressModal, closeShippingAddressModal, openShippingRatesModal } = useUserPaymentSettings()
  const user = useSelector(selectMyUser)
  const { form, phone, submit } = useAddressForm(startAddress(user, savedAddressOf(user)))
  const route = ['LiveSessionWaiting', { liveId }] as const
  const { send, isLoading, error } = useSave(route, form.changes, () => {
    if (!shippingAddressModal) return
    closeShippingAddressModal()
    openShippingRatesModal()
  })
  const scroll = useErrorInView(error)
  const room = useBottomRoom()
  const title = t('screen:live:SetShippingAddress')
  return (
    <ScreenSheet
      aria-label={title}
      isOpen={shippingAddressModal}
      close={closeShippingAddressModal}
      bar={<SheetBar title={title} onClose={closeShippingAddressModal} />}
    >
      <KeyboardScroll ref={scroll} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AppText center style={styles.words}>
          {t('screen:live:UserPaymentShippingDescription')}
        </AppText>
        <MistakesInView scroll={scroll} refusals={form.refusals}>
          <Locked isLocked={isLoading}>
            <AddressFormFields form={form} phone={phone} />
          </Locked>
        </MistakesInView>
        <SaveFailed error={error} />
      </KeyboardScroll>
      <View style={[styles.footer, room]}>
        <Button
          title={t('screen:form:Continue')}
          loading={isLoading}
          onPress={submit(address => send(updateUser({ form: route, user: { protectedData: { address } } })))}
        />
      </View>
    </ScreenSheet>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: BASE, paddingBottom: BASE },
  words: { marginBottom: BASE },
  footer: { paddingHorizontal: BASE, paddingTop: BASE / 2 },
})
