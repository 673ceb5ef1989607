import { weakMapMemoize } from '@reduxjs/toolkit'
import { bankRules, grouped, needed, required } from '../../components/selling/bankRules.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'

const chosen = needed(t('screen:user:ChooseAddress'))
/** Many type all nine digits; no more than the last four are for anybody. */
const ssnLast4 = grouped
  .transform((digits: string) => digits.replace(/^\d{5}(?=\d{4}$)/, ''))
  .matches(/^\d{4}$/, t('screen:listing:ValidSSN'))
/** The payment provider refuses an empty one. */
const unasked = yup.string().transform(() => undefined)

/** The country, which comes with the address, decides what else is asked. A first account in the US needs a proof. */
export const bankFormRules = weakMapMemoize((country: string, isNew: boolean) => {
  const part = country ? required : chosen
  return yup.object({
    address: yup.object({ street1: part, city: part, country: part, state: part, zip: part }),
    ...bankRules(country),
    ssnLast4: country === 'US' && isNew ? ssnLast4 : unasked,
  })
})
