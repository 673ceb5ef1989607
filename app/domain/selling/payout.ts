import { bankNamingOf } from '../bankAccount.ts'
import { getCurrencyByCountry } from '../currencies.ts'
import type { AddressValue } from '../place.ts'

/** The texts of a form with bank details, of which a country needs some. */
export interface BankEntry {
  readonly accountNumber: string
  /** Of the bank: its sort code or transit number, where it has one of these. */
  readonly routingNumber: string
  readonly institutionNumber: string
  readonly iban: string
}
export const noBank: BankEntry = { accountNumber: '', routingNumber: '', institutionNumber: '', iban: '' }

/** A bank account as the payment provider takes it. */
export interface BankAccount {
  /** The IBAN, where there is one. */
  readonly accountNumber: string
  readonly routingNumber?: string
  readonly currency: string
  readonly country: string
}

/** Who is paid, and where. */
export interface PayoutRecord extends BankAccount {
  readonly stripeAccountIndividualInfo: {
    readonly isCompany: boolean
    readonly address: AddressValue & { readonly postalCode?: string }
    /** For the payment provider alone: it is kept nowhere. */
    readonly ssnLast4?: string
  }
}

function numbersOf({ accountNumber, routingNumber, institutionNumber, iban }: BankEntry, country: string) {
  const naming = bankNamingOf(country)
  if (naming === 'iban') return { accountNumber: iban }
  const isInTwo = naming === 'transitNumber'
  return { accountNumber, routingNumber: isInTwo ? `${routingNumber}-${institutionNumber}` : routingNumber }
}

export const bankAccountOf = (bank: BankEntry, country: string): BankAccount => ({
  ...numbersOf(bank, country),
  currency: getCurrencyByCountry(country).id,
  country,
})

interface Holder {
  readonly address: AddressValue
  readonly country: string
  /** Where the address has none. */
  readonly postalCode?: string
  readonly isCompany?: boolean
  readonly ssnLast4?: string
}

export const payoutRecordOf = (bank: BankEntry, { address, country, postalCode, ...holder }: Holder): PayoutRecord => ({
  ...bankAccountOf(bank, country),
  stripeAccountIndividualInfo: {
    isCompany: false,
    ...holder,
    address: { ...address, country, postalCode: address.zip || postalCode },
  },
})
