import { yup } from '../../../domain/schema.ts'
import { t } from '../../../i18n/t.ts'
import { wholeDollars } from '../../ui/form/fieldRules.ts'

export const plantRules = yup.object({
  label: yup
    .string()
    .default('')
    .trim()
    .required(t('screen:form:RequiredField'))
    .min(3, t('screen:listing:EditListingExtrasPricingStepExtraTooShort')),
  // Some write their cents after a comma: nobody sells "1,200", or "12.50", for another sum than they meant.
  amount: wholeDollars(1).transform((read: number, typed = '') => (/,|\.0*[1-9]/.test(typed) ? NaN : read)),
})
