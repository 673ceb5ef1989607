import { useRef, useState } from 'react'
import type { ActionSheetHandle } from '../../../components/ActionSheet.tsx'
import { ActionSheetSelect } from '../../../components/form/ActionSheetSelect.tsx'
import { ActionSheetSelectField } from '../../../components/form/ActionSheetSelectField.tsx'
import { CheckboxField } from '../../../components/form/CheckboxField.tsx'
import { DatePickerField } from '../../../components/form/DatePickerField.tsx'
import { FormInput } from '../../../components/form/FormInput.tsx'
import { NumberStepperField } from '../../../components/form/NumberStepperField.tsx'
import { PasswordInput } from '../../../components/form/PasswordInput.tsx'
import { PriceInput } from '../../../components/form/PriceInput.tsx'
import { SelectField } from '../../../components/form/SelectField.tsx'
import { GoSignInButton } from '../../../components/GoSignInButton.tsx'
import { Shown } from '../Shown.tsx'

const genera = ['Alocasia', 'Anthurium', 'Monstera', 'Philodendron'].map(label => ({ key: label.toLowerCase(), label }))
const lights = ['Full sun', 'Half shade', 'Shade'].map(label => ({ key: label, label }))
const currencies = [
  { label: 'USD - $', value: '$' },
  { label: 'EUR - €', value: '€' },
]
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
  sale: 'sell',
}
const nothing = () => {}

/** A form as screens have them, then each field in its other states. */
export const Fields = () => {
  const [values, setValues] = useState(empty)
  const set = (name: string, value: unknown) => setValues(values => ({ ...values, [name]: value }))
  const sheet = useRef<ActionSheetHandle>(null)
  const price = Number(values.price)

  return (
    <>
      <Shown as="a form">
        <FormInput name="name" label="Name" placeholder="What do you sell?" value={values.name} onChangeText={set} />
        <SelectField
          name="genus"
          label="Genus"
          placeholder="Choose your genus..."
          searchPlaceholder="Search a genus"
          canSetAsNewValue
          items={genera}
          selectedValue={values.genus}
          onChangeSelectedValue={set}
        />
        <PriceInput
          name="price"
          label="Price"
          placeholder="Enter amount"
          value={values.price}
          error={price > 16_000 ? 'That is more than a plant can cost.' : ''}
          currencyLabel={values.currency}
          handleOpenCurrencyOptions={() => sheet.current?.show()}
          handleSeeInformation={nothing}
          onChangeText={set}
        />
        <ActionSheetSelect
          name="currency"
          label="Currency"
          items={currencies}
          actionsheetRef={sheet}
          onChangeSelectedValue={set}
        />
        <NumberStepperField
          name="stock"
          label="Stock"
          minValue={1}
          maxValue={20}
          value={values.stock}
          onChangeValue={set}
        />
        <DatePickerField
          name="end"
          label="Auction end date"
          placeholder="Select the auction end date"
          value={values.end}
          handleOpenDatePicker={() => set('end', values.end ? '' : '2027-03-05T18:30:00.000Z')}
        />
        <CheckboxField
          name="canMakeOffers"
          label="Allow buyers to make offers on my listing"
          checked={values.canMakeOffers}
          handleChange={set}
        />
        <CheckboxField
          name="ownShipping"
          label="The platform ships it for me (shown the other way round)"
          lightWeightLabel
          invertValueBehavior
          checked={!values.ownShipping}
          handleChange={set}
        />
        <FormInput
          name="about"
          label="Description"
          placeholder="Light, water, age: as many lines as you like"
          textContentType="textarea"
          value={values.about}
          onChangeText={set}
        />
        <ActionSheetSelectField
          name="light"
          label="Light"
          placeholder="Select"
          items={lights}
          selectedValue={values.light}
          handleSeeInformation={nothing}
          onChangeSelectedValue={set}
        />
        <PasswordInput
          name="password"
          label="Password"
          placeholder="Enter your password"
          value={values.password}
          onChangeText={set}
        />
      </Shown>
      <Shown as="one of two">
        {['sell', 'auction'].map(sale => (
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
            checked={values.sale === sale}
            handleChange={() => set('sale', sale)}
          />
        ))}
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
      <Shown as="GoSignInButton">
        <GoSignInButton />
      </Shown>
    </>
  )
}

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
