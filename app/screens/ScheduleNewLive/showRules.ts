import { termsRule } from '../../components/selling/shipping/shippingRules.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'

/** What a show cannot do without. */
export const showRules = yup.object({
  name: yup.string().trim().required(t('screen:form:RequiredField')),
  description: yup.string().trim(),
  termsOfService: termsRule,
})
