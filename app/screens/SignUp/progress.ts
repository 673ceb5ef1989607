import { isSignupEmailTakenError } from '../../domain/errors.ts'
import { USERNAME_INVALID } from '../../domain/accountRules.ts'
import type { Mistakes } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import type { RootState } from '../../store/root.ts'

/** An account is made, then its owner signed in: for the person it is one wait. */
export const selectIsSigningUp = ({ user, SignInScreen: signIn }: RootState) =>
  [user.isFBLoading, user.isAppleLoading, signIn.isLoading, signIn.isFBAuthLoading, signIn.isAppleAuthLoading].some(
    Boolean,
  )

export const selectSignUpError = ({ user, SignInScreen: signIn }: RootState) =>
  user.result === 'success' ? (signIn.error ?? signIn.fbError) : (user.error ?? user.fbError ?? user.appleError)

/** What somebody else has already. The platform gives its reasons as codes, our own backend as the message. */
export function takenIn(error: NonNullable<ReturnType<typeof selectSignUpError>>): Mistakes | undefined {
  if (isSignupEmailTakenError(error) || error.message === 'email-taken')
    return { email: t('screen:signUp:SignupFailedEmailAlreadyTaken') }
  if (error.message === USERNAME_INVALID || error.message === 'username-taken')
    return { username: t('screen:signUp:SignupFailedUsernameAlreadyTaken') }
}
