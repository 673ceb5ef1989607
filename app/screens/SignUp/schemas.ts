import type { InferType } from 'yup'
import { PASSWORD_MAX_LENGTH as maxLength, PASSWORD_MIN_LENGTH as minLength } from '../../domain/accountRules.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'

const secret = yup.string().default('')
/** A phone's keyboard adds a blank to what it completes. */
const text = secret.trim()
const address = text.email(t('screen:signUp:SignupFormemailInvalid'))
const email = address.required(t('screen:signUp:SignupFormemailRequired'))
const common = {
  username: text.required(t('screen:signUp:SignupFormUsernameRequired')).username(t('screen:form:UsernameFormatError')),
  firstName: text.required(t('screen:signUp:SignupFormfirstNameRequired')),
  lastName: text.required(t('screen:signUp:SignupFormlastNameRequired')),
  country: text.required(t('screen:signUp:SignupFormCountryRequired')),
  hasAcceptedNewsletter: yup.boolean().default(false),
}

export const emailSchema = yup.object({
  email,
  ...common,
  password: secret
    .required(t('screen:signUp:SignupFormpasswordRequired'))
    .min(minLength, t('screen:signUp:SignupFormpasswordTooShort', { minLength }))
    .max(maxLength, t('screen:signUp:SignupFormpasswordTooLong', { maxLength })),
})
const newcomer = yup.object({ email, ...common, password: secret })
const known = yup.object({ email: address, ...common, password: secret })

/** For who comes from Facebook or Apple: with an address from there, no other is needed. */
export const providerSchema = (theirs: string) => (theirs ? known : newcomer)

export type SignUpValues = InferType<typeof emailSchema>
