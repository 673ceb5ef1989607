import type { InferType } from 'yup'
import { email, newPassword, optionalEmail } from '../../components/ui/form/fieldRules.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'

const text = yup.string().default('').trim()
const common = {
  username: text.required(t('screen:signUp:SignupFormUsernameRequired')).username(t('screen:form:UsernameFormatError')),
  firstName: text.required(t('screen:signUp:SignupFormfirstNameRequired')),
  lastName: text.required(t('screen:signUp:SignupFormlastNameRequired')),
  country: text.required(t('screen:signUp:SignupFormCountryRequired')),
  hasAcceptedNewsletter: yup.boolean().default(false),
}
/** Facebook and Apple need none. */
const password = text

export const emailSchema = yup.object({ email, ...common, password: newPassword })
const newcomer = yup.object({ email, ...common, password })
const known = yup.object({ email: optionalEmail, ...common, password })

/** For who comes from Facebook or Apple: with an address from there, no other is needed. */
export const providerSchema = (theirs: string) => (theirs ? known : newcomer)

export type SignUpValues = InferType<typeof emailSchema>
