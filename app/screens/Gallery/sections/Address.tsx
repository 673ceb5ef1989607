import { useState } from 'react'
import { AddressAutocompleteField } from '../../../components/ui/address/AddressAutocompleteField.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { FormInput } from '../../../components/ui/form/FormInput.tsx'
import { PhoneInputField } from '../../../components/ui/form/PhoneInputField.tsx'
import { useForm } from '../../../components/ui/form/useForm.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import type { AddressValue } from '../../../domain/place.ts'
import { yup } from '../../../domain/schema.ts'
import { t } from '../../../i18n/t.ts'
import { navigate } from '../../../navigation/service.ts'
import { Shown } from '../Shown.tsx'

const kept = {
  address: '12 Columbia Road, London, England E2 7NN, United Kingdom',
  street1: '12 Columbia Road',
  street2: 'Flat 3',
  city: 'London',
  state: 'England',
  zip: 'E2 7NN',
  country: 'GB',
}
const schema = yup.object({ address: yup.object({ street1: yup.string().required('Choose one of the addresses.') }) })

const LivePhone = () => {
  const [phone, setPhone] = useState<string>()
  const [country, setCountry] = useState('US')
  const isValid = yup.string().phone(t, country, true).isValidSync(phone)
  return (
    <>
      <PhoneInputField
        name="phone"
        label="Phone number"
        value={phone}
        error={phone === undefined || isValid ? undefined : t('screen:form:BadPhoneNumber', { countryCode: country })}
        onChangeValue={(_, text) => setPhone(text)}
        onChangeCountryCode={setCountry}
      />
      <AppText size={12} muted role="status" aria-live="polite">
        {`${country} ${phone ?? ''}`}
      </AppText>
    </>
  )
}

interface LiveAddressProps {
  label: string
  start?: AddressValue & { street2?: string }
  dontResetOnFocus?: boolean
}

const LiveAddress = ({ label, start = {}, ...props }: LiveAddressProps) => {
  const form = useForm({ schema, initial: { address: start } })
  const [sent, setSent] = useState('')
  return (
    <>
      <AddressAutocompleteField {...form.address('address')} label={label} {...props} />
      <FormInput {...form.text('address.street2')} label="Second line" />
      <AppText size={12} muted role="status" aria-live="polite" aria-label={`${label} in the form`}>
        {JSON.stringify(form.values.address)}
      </AppText>
      <Button
        height={40}
        title={`Ship to ${label.toLowerCase()}`}
        onPress={form.submit(({ address }) => setSent(address.street1))}
      />
      <AppText size={12} role="status" aria-live="polite" aria-label={`${label} shipped to`}>
        {sent}
      </AppText>
    </>
  )
}

const ignore = () => {}

export const Address = () => (
  <>
    <Shown as="AddressAutocompleteField: live, starts over on focus">
      <LiveAddress label="Your address" />
    </Shown>
    <Shown as="Keeps its text on focus">
      <LiveAddress label="Delivery address" start={kept} dontResetOnFocus />
    </Shown>
    <Shown as="With an error and more information; disabled">
      <AddressAutocompleteField
        name="address"
        label="Ship from"
        value={{ address: 'Somewhere' }}
        error={{ address: t('screen:form:RequiredField') }}
        onChangeText={ignore}
        handleSeeInformation={ignore}
      />
      <AddressAutocompleteField name="address" label="Fixed" value={kept} onChangeText={ignore} disabledInput />
    </Shown>
    <Shown as="PhoneInputField: live, with its rule">
      <LivePhone />
    </Shown>
    <Shown as="With a number; with an error">
      <PhoneInputField name="phone" label="Canadian" value="+14165550123" onChangeValue={ignore} />
      <PhoneInputField
        name="phone"
        label="Wrong"
        value="+4420"
        error={t('screen:form:BadPhoneNumber', { countryCode: 'GB' })}
        onChangeValue={ignore}
      />
    </Shown>
    <Shown as="The map of a place">
      <Button
        clear
        height={48}
        title="Open the map"
        onPress={() => navigate('ListingMap', { latitude: 45.5231, longitude: -122.6765 })}
      />
    </Shown>
  </>
)
