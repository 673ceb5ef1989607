import { bankNamingOf } from '../../domain/bankAccount.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'

export const needed = (message: string) => yup.string().default('').trim().required(message)
export const required = needed(t('screen:form:RequiredField'))
const unasked = yup.string().default('')

/** Numbers are written in groups, as they stand on cards and letters. */
const grouped = required.transform((text: string) => text.replace(/[\s-]/g, ''))
const accountNumber = grouped.accountNumber(t('screen:listing:ValidAccountNumber'))

const rules = {
  routingNumber: {
    accountNumber,
    routingNumber: grouped.routingNumber(t('screen:listing:ValidRoutingNumber')),
    iban: unasked,
  },
  sortCode: { accountNumber, routingNumber: grouped, iban: unasked },
  iban: {
    accountNumber: unasked,
    routingNumber: unasked,
    iban: grouped.uppercase().iban(t('screen:listing:ValidIban')),
  },
}

/** The rules for a `BankEntry`: what a country has no use for may hold anything. */
export const bankRules = (country: string) => rules[bankNamingOf(country)]
