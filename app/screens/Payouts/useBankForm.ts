import { useState } from 'react'
import { useKeptForm } from '../../components/ui/form/useKeptForm.ts'
import type { AddressValue } from '../../domain/place.ts'
import { noBank } from '../../domain/selling/payout.ts'
import { bankForm } from '../../store/selling/payoutAccount.ts'
import { bankFormRules } from './bankFormRules.ts'

const nowhere: AddressValue = {}
const initial = { ...noBank, ssnLast4: '', address: nowhere }

/** An address, and the bank details that its country needs. */
export function useBankForm(isNew: boolean) {
  const schema = ({ address }: typeof initial) => bankFormRules(address.country ?? '', isNew)
  const form = useKeptForm(bankForm, { schema, initial }, ['address'])

  // Numbers for one country may look right in the next, and lead to nobody's account there.
  const { country } = form.values.address
  const [bankCountry, setBankCountry] = useState(country)
  if (country && country !== bankCountry) {
    setBankCountry(country)
    for (const name of Object.keys(noBank)) form.change(name, '')
  }
  return form
}
