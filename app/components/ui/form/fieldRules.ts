import { PASSWORD_MAX_LENGTH as maxLength, PASSWORD_MIN_LENGTH as minLength } from '../../../domain/accountRules.ts'
import { readCents, readDollars } from '../../../domain/money.ts'
import { yup } from '../../../domain/schema.ts'
import { t } from '../../../i18n/t.ts'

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

const amount = (read: (typed: string) => number, unread: string, least: number, most: number) =>
  yup
    .number()
    .transform((_, typed?: string) => (typed ? read(typed) : undefined))
    .typeError(unread)
    .required(t('screen:form:RequiredField'))
    .min(least, t('screen:listing:EditListingPriceStepPriceTooLow'))
    .max(most, t('screen:listing:EditListingPriceStepPriceTooHigh'))

/** What is bid or offered: cut to whole dollars first, then checked. */
export const wholeDollars = (least: number) => amount(readDollars, t('screen:listing:ValidAmount'), least, mostDollars)

/**
 * What a seller asks where no cents are taken. Some write these after a comma: nobody sells "1,200", or "12.50", for
 * another sum than they meant.
 */
export const askedDollars = wholeDollars(1).transform((read: number, typed = '') =>
  /,|\.0*[1-9]/.test(typed) ? NaN : read,
)

/** What a seller asks, in cents. Its field takes `keyboardType="decimal-pad"`. */
export const dollarsAndCents = (leastCents: number) =>
  amount(readCents, t('screen:listing:ValidPrice'), leastCents, mostDollars * 100)
