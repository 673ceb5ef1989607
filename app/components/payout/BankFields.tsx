import { bankNamingOf } from '../../domain/bankAccount.ts'
import type { BankEntry } from '../../domain/payout.ts'
import { t } from '../../i18n/t.ts'
import { FormInput, type FormInputProps } from '../form/FormInput.tsx'

interface Props {
  country: string
  /** As `useForm` has it. */
  text: (name: keyof BankEntry) => Pick<FormInputProps, 'name' | 'error' | 'value' | 'onChangeText'>
  disabled?: boolean
}

/** Nothing here is for the keyboard to learn or to complete. */
const secret = { autoComplete: 'off', autoCorrect: false, spellCheck: false } as const

/** The bank details that a country needs. */
export const BankFields = ({ country, text, disabled }: Props) => {
  const naming = bankNamingOf(country)
  if (naming === 'iban')
    return (
      <FormInput
        {...secret}
        {...text('iban')}
        disabled={disabled}
        label={t('screen:listing:IbanLabel')}
        placeholder={t('screen:listing:IbanPlaceholder')}
        autoCapitalize="characters"
      />
    )
  const isSortCode = naming === 'sortCode'
  return (
    <>
      <FormInput
        {...secret}
        {...text('accountNumber')}
        disabled={disabled}
        label={t('screen:listing:AccountNumberLabel')}
        placeholder={t('screen:listing:AccountNumberPlaceholder')}
        keyboardType="number-pad"
      />
      <FormInput
        {...secret}
        {...text('routingNumber')}
        disabled={disabled}
        label={t(isSortCode ? 'screen:listing:SortCodeLabel' : 'screen:listing:RoutingNumberLabel')}
        placeholder={t(isSortCode ? 'screen:listing:SortCodePlaceholder' : 'screen:listing:RoutingNumberPlaceholder')}
        keyboardType="number-pad"
      />
    </>
  )
}
