import { useState } from 'react'
import { useForm } from '../../components/ui/form/useForm.ts'
import type { AddressValue } from '../../domain/place.ts'
import { noBank } from '../../domain/selling/payout.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { bankFormRules } from './bankFormRules.ts'

const nowhere: AddressValue = {}

/** An address, and the bank details that its country needs. */
export function useBankForm(isNew: boolean) {
  const userId = useSelector(selectCurrentUserId)
  const unconfirmed = useSelector(state => state.unconfirmedPayout)
  const [initial] = useState(() => ({
    ...noBank,
    ssnLast4: '',
    address: (unconfirmed.userId === userId && unconfirmed.address) || nowhere,
  }))
  const form = useForm({ schema: ({ address }) => bankFormRules(address.country ?? '', isNew), initial })

  // Numbers for one country may look right in the next, and lead to nobody's account there.
  const { country } = form.values.address
  const [bankCountry, setBankCountry] = useState(country)
  if (country && country !== bankCountry) {
    setBankCountry(country)
    for (const name of Object.keys(noBank)) form.change(name, '')
  }
  return { form, userId }
}
