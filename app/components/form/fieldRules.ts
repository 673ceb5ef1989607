import { PASSWORD_MAX_LENGTH as maxLength, PASSWORD_MIN_LENGTH as minLength } from '../../domain/accountRules.ts'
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
