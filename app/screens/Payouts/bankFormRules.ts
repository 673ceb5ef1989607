import { weakMapMemoize } from '@reduxjs/toolkit'
import { bankRules, needed, required } from '../../components/payout/bankRules.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'

const chosen = needed(t('screen:user:ChooseAddress'))
const ssnLast4 = required.matches(/^\d{4}$/, t('screen:listing:ValidSSN'))

/** The country, which comes with the address, decides what else is asked. A first account in the US needs a proof. */
export const bankFormRules = weakMapMemoize((country: string, isNew: boolean) => {
  const part = country ? required : chosen
  return yup.object({
    address: yup.object({ street1: part, city: part, country: part, state: part, zip: part }),
    ...bankRules(country),
    ssnLast4: country === 'US' && isNew ? ssnLast4 : yup.string(),
  })
})
