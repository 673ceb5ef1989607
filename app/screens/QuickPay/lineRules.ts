import { askedDollars } from '../../components/ui/form/fieldRules.ts'
import { getMoney } from '../../domain/money.ts'
import { yup } from '../../domain/schema.ts'
import type { InvoiceLine } from '../../domain/selling/invoiceLines.ts'
import { t } from '../../i18n/t.ts'
import type { LineValues } from '../../store/selling/invoiceLines.ts'

const name = (least: number) =>
  yup
    .string()
    .default('')
    .transform((typed: string) => typed.trim().replace(/\s+/g, ' '))
    .required(t('screen:form:RequiredField'))
    .min(least, t('screen:listing:EditListingExtrasPricingStepExtraTooShort'))

export const lineRules = yup.object({
  label: name(3),
  amount: askedDollars,
  groupId: name(1),
  quantity: yup.number().required(t('screen:form:RequiredField')),
})

/** A line as its form holds it. */
export const valuesOf = (line?: InvoiceLine): LineValues => ({
  label: line?.label ?? '',
  amount: line ? String(getMoney(line.amount)) : '',
  groupId: line?.groupId ?? '',
  quantity: line?.quantity ?? 1,
})
