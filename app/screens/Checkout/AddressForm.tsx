import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { AddressFields } from '../../components/ui/address/AddressFields.tsx'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { Locked } from '../../components/ui/form/Locked.tsx'
import { PhoneInputField } from '../../components/ui/form/PhoneInputField.tsx'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { useForm } from '../../components/ui/form/useForm.ts'
import { Switch } from '../../components/ui/Switch.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { type DeliveryAddress, isSameAddress, lineOf } from '../../domain/address.ts'
import { getPhoneNumberCountryCodeByLang } from '../../domain/countries.ts'
import { getDefaultLang, t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAllowedShippingCountries } from '../../store/listings/listingSelectors.ts'
import { selectCurrentUserCountry, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { updateUser } from '../../store/users/user.ts'
import { addressRules } from '../../components/buying/addressRules.ts'
import { Obstacle } from './Obstacle.tsx'
import { savedAddressOf } from '../../components/buying/startAddress.ts'
import { StepForm } from './StepForm.tsx'
import { StepTitle } from './StepTitle.tsx'
import { useMistakesAtStart } from './useMistakesAtStart.ts'
import { usePurchase } from './usePurchase.ts'

interface Props {
  listingId: string
  start: DeliveryAddress
  /** Else it is the one thing to look at. */
  hasNumber: boolean
  onSubmit: (address: DeliveryAddress) => void
}

export const AddressForm = ({ listingId, start, hasNumber, onSubmit }: Props) => {
  const dispatch = useDispatch()
  const { isLoading, ...checkout } = usePurchase()
  // Who comes back from a later step still reads what stopped them there.
  const error = checkout.error ?? checkout.errorPayment ?? checkout.errorPreview
  const saved = savedAddressOf(useSelector(selectMyUser))
  const country = useSelector(selectCurrentUserCountry) as string | undefined
  const countries = useSelector(selectAllowedShippingCountries(listingId))
  const [phoneCountry, setPhoneCountry] = useState(
    country ? undefined : getPhoneNumberCountryCodeByLang(getDefaultLang()),
  )
  const [isToSave, setIsToSave] = useState(false)
  const [initial] = useState({ deliveryAddress: start })
  const form = useForm({ schema: addressRules(countries, phoneCountry), initial })
  useMistakesAtStart(form.check, Boolean(start.street1))

  const { deliveryAddress } = form.values
  const isNew = !isSameAddress(deliveryAddress, saved)
  const submit = form.submit(sent => {
    const address = { ...sent.deliveryAddress, address: lineOf(sent.deliveryAddress), email: start.email }
    if (isNew && isToSave)
      dispatch(updateUser({ form: ['Checkout', { listingId }], user: { protectedData: { address } } }))
    onSubmit(address)
  })
  // The field of the number is the last one.
  const scroll = useErrorInView(checkout.error?.message ?? (start.street1 && !hasNumber))

  return (
    <StepForm back isModal scroll={{ ref: scroll }} next={{ loading: isLoading, onPress: submit }}>
      <View style={styles.title}>
        <StepTitle start={t('screen:checkout:BookingPaneltitle')} end={t('screen:checkout:BookingPaneltitlePart2')} />
      </View>
      <Locked isLocked={isLoading}>
        <AddressFields
          label={t('screen:checkout:DeliveryAddress')}
          address={form.address('deliveryAddress')}
          text={part => form.text(`deliveryAddress.${part}`)}
        />
        <FormInput
          {...form.text('deliveryAddress.name')}
          label={t('screen:checkout:Name')}
          placeholder={t('screen:checkout:NamePlaceholder')}
          textContentType="name"
        />
        <PhoneInputField
          {...form.value('deliveryAddress.phone')}
          label={t('screen:checkout:Phone')}
          placeholder={t('screen:signUp:SignupFormphonePlaceholder')}
          initialCountry={country}
          onChangeCountryCode={setPhoneCountry}
        />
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
      <Obstacle error={error} />
    </StepForm>
  )
}

const styles = StyleSheet.create({
  title: { marginBottom: BASE },
  save: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: BASE },
  saveText: { flexShrink: 1 },
})
