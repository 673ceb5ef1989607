import { isSignupEmailTakenError } from '../../domain/errors.ts'
import { USERNAME_INVALID } from '../../domain/accountRules.ts'
import { t } from '../../i18n/t.ts'
import type { RootState } from '../../store/root.ts'

/** An account is made, then its owner signed in: for the person it is one wait. */
export const selectIsSigningUp = ({ user, SignInScreen: signIn }: RootState) =>
  [user.isFBLoading, user.isAppleLoading, signIn.isLoading, signIn.isFBAuthLoading, signIn.isAppleAuthLoading].some(
    Boolean,
  )

export const selectSignUpError = ({ user, SignInScreen: signIn }: RootState) =>
  user.result === 'success' ? (signIn.error ?? signIn.fbError) : (user.error ?? user.fbError ?? user.appleError)

/** The platform gives its reasons as codes, our own backend as the message. */
export function failureText(error: NonNullable<ReturnType<typeof selectSignUpError>>) {
  if (isSignupEmailTakenError(error) || error.message === 'email-taken')
    return t('screen:signUp:SignupFailedEmailAlreadyTaken')
  if (error.message === USERNAME_INVALID || error.message === 'username-taken')
    return t('screen:signUp:SignupFailedUsernameAlreadyTaken')
  return t('screen:form:Error')
}
