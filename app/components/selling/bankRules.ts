import { bankNamingOf } from '../../domain/bankAccount.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'

export const needed = (message: string) => yup.string().default('').trim().required(message)
export const required = needed(t('screen:form:RequiredField'))

/** Numbers are written in groups, as they stand on cards and letters; pasted ones bring along marks that nobody sees. */
export const grouped = required.transform((text: string) => text.replace(/[\W_]/g, ''))
const digits = (length: number, message: string) => grouped.matches(new RegExp(`^\\d{${length}}$`), message)
const accountNumber = grouped.accountNumber(t('screen:listing:ValidAccountNumber'))

/** What a country has no use for may hold anything. */
const unasked = yup.string().default('')
const nothing = { accountNumber: unasked, routingNumber: unasked, institutionNumber: unasked, iban: unasked }

const rules = {
  routingNumber: {
    ...nothing,
    accountNumber,
    routingNumber: grouped.routingNumber(t('screen:listing:ValidRoutingNumber')),
  },
  sortCode: { ...nothing, accountNumber, routingNumber: digits(6, t('screen:listing:ValidSortCode')) },
  transitNumber: {
    ...nothing,
    accountNumber,
    routingNumber: digits(5, t('screen:listing:ValidTransitNumber')),
    institutionNumber: digits(3, t('screen:listing:ValidInstitutionNumber')),
  },
  iban: {
    ...nothing,
    iban: grouped
      .uppercase()
      .transform((text: string) => text.replace(/^IBAN:?/, ''))
      .iban(t('screen:listing:ValidIban')),
  },
  unknown: {
    ...nothing,
    iban: yup
      .string()
      .default('')
      .test({ message: t('screen:listing:NoPayoutsThere'), test: () => false }),
  },
}

/** The rules for a `BankEntry`. */
export const bankRules = (country: string) => rules[bankNamingOf(country)]
