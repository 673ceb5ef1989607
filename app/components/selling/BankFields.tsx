import { type BankNaming, bankNamingOf } from '../../domain/bankAccount.ts'
import type { BankEntry } from '../../domain/selling/payout.ts'
import { t } from '../../i18n/t.ts'
import { FormInput, type FormInputProps } from '../ui/form/FormInput.tsx'
import { AppText } from '../ui/text/AppText.tsx'

interface Props {
  country: string
  /** As `useForm` has it. */
  text: (name: keyof BankEntry) => Pick<FormInputProps, 'name' | 'error' | 'value' | 'onChangeText'>
  disabled?: boolean
}

type Text = 'AccountNumber' | 'RoutingNumber' | 'SortCode' | 'TransitNumber' | 'InstitutionNumber' | 'Iban'
type Field = readonly [name: keyof BankEntry, text: Text]

const account: Field = ['accountNumber', 'AccountNumber']
const fields: Readonly<Record<BankNaming, readonly Field[]>> = {
  routingNumber: [account, ['routingNumber', 'RoutingNumber']],
  sortCode: [account, ['routingNumber', 'SortCode']],
  transitNumber: [account, ['routingNumber', 'TransitNumber'], ['institutionNumber', 'InstitutionNumber']],
  iban: [['iban', 'Iban']],
  unknown: [],
}

/** Nothing here is for the keyboard to learn or to complete. */
const secret = { autoComplete: 'off', autoCorrect: false, spellCheck: false } as const

/** The bank details that a country needs. */
export const BankFields = ({ country, text, disabled }: Props) => {
  const asked = fields[bankNamingOf(country)]
  if (asked.length === 0) return <AppText p>{t('screen:listing:NoPayoutsThere')}</AppText>
  return asked.map(([name, about]) => (
    <FormInput
      key={name}
      {...secret}
      {...text(name)}
      disabled={disabled}
      label={t(`screen:listing:${about}Label`)}
      placeholder={t(`screen:listing:${about}Placeholder`)}
      {...(name === 'iban' ? capitals : digits)}
    />
  ))
}

const capitals = { autoCapitalize: 'characters' } as const
const digits = { keyboardType: 'number-pad' } as const
