import { yup } from '../../../domain/schema.ts'
import { t } from '../../../i18n/t.ts'
import { askedDollars } from '../../ui/form/fieldRules.ts'

export const plantRules = yup.object({
  label: yup
    .string()
    .default('')
    .trim()
    .required(t('screen:form:RequiredField'))
    .min(3, t('screen:listing:EditListingExtrasPricingStepExtraTooShort')),
  amount: askedDollars,
})
