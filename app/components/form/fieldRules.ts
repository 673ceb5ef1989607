import { PASSWORD_MAX_LENGTH as maxLength, PASSWORD_MIN_LENGTH as minLength } from '../../domain/accountRules.ts'
import { readDollars } from '../../domain/money.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'

/** A phone's keyboard adds a blank to what it completes. */
export const optionalEmail = yup.string().default('').trim().email(t('screen:signUp:SignupFormemailInvalid'))
export const email = optionalEmail.required(t('screen:signUp:SignupFormemailRequired'))

export const newPassword = yup
  .string()
  .default('')
  .required(t('screen:signUp:SignupFormpasswordRequired'))
  .min(minLength, t('screen:signUp:SignupFormpasswordTooShort', { minLength }))
  .max(maxLength, t('screen:signUp:SignupFormpasswordTooLong', { maxLength }))

/** Far above any plant: what is more was typed by a slip. */
const mostDollars = 100_000

/** What is bid or offered: cut to whole dollars first, then checked. */
export const wholeDollars = (least: number) =>
  yup
    .number()
    .transform((_, typed?: string) => (typed ? readDollars(typed) : undefined))
    .typeError(t('screen:listing:ValidAmount'))
    .required(t('screen:form:RequiredField'))
    .min(least, t('screen:listing:EditListingPriceStepPriceTooLow'))
    .max(mostDollars, t('screen:listing:EditListingPriceStepPriceTooHigh'))
