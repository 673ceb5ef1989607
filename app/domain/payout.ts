import { bankNamingOf } from './bankAccount.ts'
import { getCurrencyByCountry } from './currencies.ts'
import type { AddressValue } from './place.ts'

/** The texts of a form with bank details, of which a country needs some. */
export interface BankEntry {
  readonly accountNumber: string
  readonly routingNumber: string
  readonly iban: string
}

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

export const bankAccountOf = ({ accountNumber, routingNumber, iban }: BankEntry, country: string): BankAccount => ({
  ...(bankNamingOf(country) === 'iban' ? { accountNumber: iban } : { accountNumber, routingNumber }),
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
