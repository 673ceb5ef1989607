/*
 * The address step of a purchase: it edits a delivery address, offers to save it to the user's
 * profile and hands it to onSubmit. The form starts from the address given at mount and lives in
 * useAddressForm, while the state of the running purchase comes from usePurchase. The latter locks
 * the fields during loading and supplies the error shown below them. Submitting may first dispatch
 * the profile update and then passes the address on, without waiting for that update.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { AddressFormFields } from '../../components/buying/AddressFormFields.tsx'
import { savedAddressOf } from '../../components/buying/startAddress.ts'
import { useAddressForm } from '../../components/buying/useAddressForm.ts'
import { Locked } from '../../components/ui/form/Locked.tsx'
import { MistakesInView } from '../../components/ui/form/MistakesInView.tsx'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { Switch } from '../../components/ui/Switch.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { type DeliveryAddress, isSameAddress } from '../../domain/address.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAllowedShippingCountries } from '../../store/listings/listingSelectors.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { updateUser } from '../../store/users/user.ts'
import { Obstacle } from './Obstacle.tsx'
import { StepForm } from './StepForm.tsx'
import { StepTitle } from './StepTitle.tsx'
import { usePurchase } from './usePurchase.ts'

interface Props {
  listingId: string
  /**
   * Read as the form's initial value at the first render; later changes do not refill the form.
   */
  start: DeliveryAddress
  /** Else it is the one thing to look at. */
  hasNumber: boolean
  onSubmit: (address: DeliveryAddress) => void
}

export const AddressForm = ({ listingId, start, hasNumber, onSubmit }: Props) => {
  const dispatch = useDispatch()
  // The three errors stay together in checkout, as the banner and the scrolling below pick from
  // them differently.
  const { isLoading, ...checkout } = usePurchase()
  // Who comes back from a later step still reads what stopped them there.
  const error = checkout.error ?? checkout.errorPayment ?? checkout.errorPreview
  const saved = savedAddressOf(useSelector(selectMyUser))
  const [isToSave, setIsToSave] = useState(false)
  // State without a setter pins the first value, so a parent that renders with a newer address
  // does not swap the initial value under the user's typing.
  const [initial] = useState(start)
  const countries = useSelector(selectAllowedShippingCountries(listingId))
  const { submit, ...fields } = useAddressForm(initial, countries)
  const { form } = fields

  const { deliveryAddress } = form.values
  // Compared on each render with what is being typed, so the switch for saving disappears when the
  // address equals the saved one again.
  const isNew = !isSameAddress(deliveryAddress, saved)
  const send = submit(address => {
    // Both are checked because the switch keeps its value while hidden: turn it on, then type the
    // saved address again, and nothing is written to the profile.
    if (isNew && isToSave)
      dispatch(updateUser({ form: ['Checkout', { listingId }], user: { protectedData: { address } } }))
    onSubmit(address)
  })
  // The field of the number is the last one.
  const scroll = useErrorInView(checkout.error?.message ?? (start.street1 && !hasNumber))

  return (
    <StepForm back isModal scroll={{ ref: scroll }} next={{ loading: isLoading, onPress: send }}>
      <View style={styles.title}>
        <StepTitle start={t('screen:checkout:BookingPaneltitle')} end={t('screen:checkout:BookingPaneltitlePart2')} />
      </View>
      <MistakesInView scroll={scroll} refusals={form.refusals}>
        <Locked isLocked={isLoading}>
          <AddressFormFields {...fields} />
          {isNew && (
            <View style={styles.save}>
              <AppText size={15} style={styles.saveText}>
                {t('screen:checkout:SaveMyDeliveryAddress')}
              </AppText>
              <Switch
                aria-label={t('screen:checkout:SaveMyDeliveryAddress')}
                value={isToSave}
                onValueChange={setIsToSave}
              />
            </View>
          )}
        </Locked>
      </MistakesInView>
      <Obstacle error={error} />
    </StepForm>
  )
}

const styles = StyleSheet.create({
  title: { marginBottom: BASE },
  save: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: BASE },
  saveText: { flexShrink: 1 },
})
