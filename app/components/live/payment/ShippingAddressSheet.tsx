import { StyleSheet, View } from 'react-native'
import { KeyboardScroll } from '../../../device/input/KeyboardScroll'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import type { FormRoute } from '../../../store/submissions.ts'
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
import { BASE } from '../../ui/theme.ts'

interface Props {
  isOpen: boolean
  close: () => void
  /** The page of the show on which it lies. */
  route: FormRoute
  /** Above the form. */
  children?: React.ReactNode
  /** It was open until then. */
  onSaved: () => void
}

/** The address of whoever buys or sells in a show. What was typed stays until the page closes, the sheet until it is saved. */
export const ShippingAddressSheet = ({ isOpen, close, route, children, onSaved }: Props) => {
  const user = useSelector(selectMyUser)
  const { submit, ...fields } = useAddressForm(startAddress(user, savedAddressOf(user)))
  const { form } = fields
  const { send, isLoading, error } = useSave(route, form.changes, () => {
    if (!isOpen) return
    close()
    onSaved()
  })
  const scroll = useErrorInView(error)
  const room = useBottomRoom()
  const title = t('screen:live:SetShippingAddress')
  return (
    <ScreenSheet aria-label={title} isOpen={isOpen} close={close} bar={<SheetBar title={title} onClose={close} />}>
      <KeyboardScroll ref={scroll} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
        <MistakesInView scroll={scroll} refusals={form.refusals}>
          <Locked isLocked={isLoading}>
            <AddressFormFields {...fields} />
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
  footer: { paddingHorizontal: BASE, paddingTop: BASE / 2 },
})
