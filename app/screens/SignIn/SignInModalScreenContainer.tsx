import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { appleSignIn } from '../../device/appleSignIn'
import { facebookSignIn } from '../../device/facebookSignIn'
import { storableError } from '../../domain/errors.ts'
import { useSelector } from '../../store/hooks.ts'
import * as signIn from '../../store/signIn.ts'
import { SignInForm } from './SignInForm.tsx'

export const SignInModalScreenContainer = ({ showLogo = false }) => {
  const dispatch = useDispatch()
  const { isLoading, isFBAuthLoading, isAppleAuthLoading, error, fbError } = useSelector(state => state.SignInScreen)
  useFocusEffect(useCallback(() => void dispatch(signIn.initStateSignInScreen()), [dispatch]))

  const fail = (caught: unknown) => void dispatch(signIn.authFailed({ fbError: storableError(caught) }))
  const withFacebook = () =>
    facebookSignIn(token => dispatch(signIn.initAuthenticationWithFacebook({ access_token: token })))
  const withApple = () => appleSignIn(user => dispatch(signIn.initAuthenticationWithAppleSignIn(user)))

  return (
    <SignInForm
      showLogo={showLogo}
      isLoading={isLoading}
      isFBLoading={isFBAuthLoading}
      isAppleLoading={isAppleAuthLoading}
      error={error}
      fbError={fbError}
      auth={(email, password) => dispatch(signIn.initAuthentication({ email, password }))}
      authWithFacebook={() => void withFacebook().catch(fail)}
      authWithAppleSignIn={() => void withApple().catch(fail)}
    />
  )
}

/** Fills a tab that shows nothing to visitors. */
export const SignInFirst = () => <SignInModalScreenContainer showLogo />
