import { StyleSheet, View } from 'react-native'
import type { BankEntry } from '../../domain/selling/payout.ts'
import { t } from '../../i18n/t.ts'
import { CheckBox } from '../ui/form/CheckBox.tsx'
import { FormInput } from '../ui/form/FormInput.tsx'
import type { useForm } from '../ui/form/useForm.ts'
import { BASE } from '../ui/theme.ts'
import { BankDisclaimer } from './BankDisclaimer.tsx'
import { BankFields } from './BankFields.tsx'

export interface PayoutEntry extends BankEntry {
  readonly isCompany: boolean
  readonly postalCode: string
}

interface Props {
  form: ReturnType<typeof useForm<PayoutEntry, unknown>>
  country: string
  /** The address from which the seller ships has none. */
  needsPostalCode: boolean
  disabled?: boolean
}

/** What a payout account needs beside an address that is known: whose it is, and where the money goes. */
export const PayoutFields = ({ form, country, needsPostalCode, disabled }: Props) => {
  const { isCompany } = form.values
  return (
    <View style={styles.fields}>
      <BankDisclaimer />
      <View role="radiogroup" aria-label={t('screen:listing:PaymentStepViewExplanationTitlePart2')} style={styles.row}>
        {holders.map(([title, company]) => (
          <CheckBox
            key={title}
            title={t(title)}
            checked={isCompany === company}
            disabled={disabled}
            onPress={() => form.change('isCompany', company)}
            iconRight={false}
            checkedIcon="dot-circle-o"
            uncheckedIcon="circle-o"
            style={styles.holder}
          />
        ))}
      </View>
      <BankFields country={country} text={form.text} disabled={disabled} />
      {needsPostalCode && (
        <FormInput
          {...form.text('postalCode')}
          disabled={disabled}
          label={t('screen:listing:PostalCodeLabel')}
          placeholder={t('screen:listing:PostalCodePlaceholder')}
          textContentType="postalCode"
        />
      )}
    </View>
  )
}

const holders = [
  ['screen:listing:Individual', false],
  ['screen:listing:Company', true],
] as const

const styles = StyleSheet.create({
  fields: { gap: BASE / 2 },
  row: { flexDirection: 'row', gap: BASE },
  holder: { flex: 1 },
})
