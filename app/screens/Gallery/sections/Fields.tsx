import { useCallback, useRef, useState } from 'react'
import { TextInput } from 'react-native'
import { ActionSheetSelect } from '../../../components/ui/form/ActionSheetSelect.tsx'
import { ActionSheetSelectField } from '../../../components/ui/form/ActionSheetSelectField.tsx'
import { CheckboxField } from '../../../components/ui/form/CheckboxField.tsx'
import { DatePickerField } from '../../../components/ui/form/DatePickerField.tsx'
import { FormInput } from '../../../components/ui/form/FormInput.tsx'
import { NumberStepperField } from '../../../components/ui/form/NumberStepperField.tsx'
import { PasswordInput } from '../../../components/ui/form/PasswordInput.tsx'
import { PriceInput } from '../../../components/ui/form/PriceInput.tsx'
import { SelectField } from '../../../components/ui/form/SelectField.tsx'
import { useForm } from '../../../components/ui/form/useForm.ts'
import type { ActionSheetHandle } from '../../../components/ui/sheets/ActionSheet.tsx'
import { GoSignInButton } from '../../../components/users/GoSignInButton.tsx'
import { getMoneyToCents } from '../../../domain/money.ts'
import { yup } from '../../../domain/schema.ts'
import { Shown } from '../Shown.tsx'

const genera = ['Alocasia', 'Anthurium', 'Monstera', 'Philodendron'].map(label => ({ key: label.toLowerCase(), label }))
const lights = ['Full sun', 'Half shade', 'Shade'].map(label => ({ key: label, label }))
const currencies = [
  { label: 'USD - $', value: '$' },
  { label: 'EUR - €', value: '€' },
]
const schema = yup.object({
  name: yup.string().required('Everything has a name.'),
  password: yup.string().min(8, 'At least 8 characters.'),
  about: yup.string(),
  price: yup
    .number()
    .transform((_, typed) => getMoneyToCents(Number(typed)))
    .max(16_000_00, 'That is more than a plant can cost.'),
})
const empty = {
  name: '',
  password: '',
  about: '',
  price: '',
  currency: '$',
  stock: 1,
  genus: '',
  end: '',
  light: '',
  canMakeOffers: true,
  ownShipping: false,
}
const nothing = () => {}

/** As screens have them. */
const Form = () => {
  const form = useForm({ schema, initial: empty, live: true })
  const { change, values } = form
  const sheet = useRef<ActionSheetHandle>(null)
  // Always the same functions, so that a key in another field draws nothing of theirs.
  const openCurrencies = useCallback(() => sheet.current?.show(), [])
  const chooseEnd = useCallback(() => change('end', values.end ? '' : '2027-03-05T18:30:00.000Z'), [change, values.end])

  return (
    <>
      <FormInput {...form.text('name')} label="Name" placeholder="What do you sell?" />
      <SelectField
        {...form.pick('genus')}
        label="Genus"
        placeholder="Choose your genus..."
        searchPlaceholder="Search a genus"
        canSetAsNewValue
        items={genera}
      />
      <PriceInput
        {...form.text('price')}
        label="Price"
        placeholder="Enter amount"
        currencyLabel={values.currency}
        handleOpenCurrencyOptions={openCurrencies}
        handleSeeInformation={nothing}
      />
      <ActionSheetSelect {...form.pick('currency')} label="Currency" items={currencies} actionsheetRef={sheet} />
      <NumberStepperField {...form.value('stock')} label="Stock" minValue={1} maxValue={20} />
      <DatePickerField
        {...form.text('end')}
        label="Auction end date"
        placeholder="Select the auction end date"
        handleOpenDatePicker={chooseEnd}
      />
      <CheckboxField {...form.tick('canMakeOffers')} label="Allow buyers to make offers on my listing" />
      <CheckboxField
        {...form.tick('ownShipping')}
        label="The platform ships it for me (shown the other way round)"
        lightWeightLabel
        invertValueBehavior
        checked={!values.ownShipping}
      />
      <FormInput
        {...form.text('about')}
        label="Description"
        placeholder="Light, water, age: as many lines as you like"
        textContentType="textarea"
      />
      <ActionSheetSelectField
        {...form.pick('light')}
        label="Light"
        placeholder="Select"
        items={lights}
        handleSeeInformation={nothing}
      />
      <PasswordInput {...form.text('password')} label="Password" placeholder="Enter your password" />
    </>
  )
}

const OneOfTwo = () => {
  const [chosen, setChosen] = useState('sell')
  return ['sell', 'auction'].map(sale => (
    <CheckboxField
      key={sale}
      name={sale}
      label={sale === 'sell' ? 'Direct sale' : 'Auction'}
      small
      hideDivider
      iconRight={false}
      checkedIcon="dot-circle-o"
      uncheckedIcon="circle-o"
      containerCheckBox={{}}
      checked={chosen === sale}
      handleChange={setChosen}
    />
  ))
}

/** A form, then each field in its other states. */
export const Fields = () => (
  <>
    <Shown as="a form">
      <Form />
    </Shown>
    <Shown as="one of two">
      <OneOfTwo />
    </Shown>
    <Shown as="with an error">
      <States error="This field is required." />
    </Shown>
    <Shown as="disabled">
      <States disabled />
    </Shown>
    <Shown as="small">
      <States small />
    </Shown>
    <Shown as="a bare TextInput, to measure others against">
      <TextInput aria-label="Bare TextInput" />
    </Shown>
    <Shown as="GoSignInButton">
      <GoSignInButton />
    </Shown>
  </>
)

const States = (state: { error?: string; disabled?: boolean; small?: boolean }) => (
  <>
    <FormInput {...state} name="name" label="Name" placeholder="What do you sell?" onChangeText={nothing} />
    <FormInput {...state} name="name" label="Name" value="Monstera" onChangeText={nothing} />
    <SelectField
      {...state}
      name="genus"
      label="Genus"
      items={genera}
      selectedValue="monstera"
      onChangeSelectedValue={nothing}
    />
    <PriceInput
      {...state}
      name="price"
      label="Price"
      value="120"
      currencyLabel="$"
      handleOpenCurrencyOptions={nothing}
      handleSeeInformation={nothing}
      onChangeText={nothing}
    />
    <NumberStepperField {...state} name="stock" label="Stock" value={3} onChangeValue={nothing} />
    <DatePickerField {...state} name="end" label="Auction end date" value="2027-03-05T18:30:00.000Z" />
    <CheckboxField {...state} name="terms" label="I agree to the terms" handleChange={nothing} />
  </>
)
