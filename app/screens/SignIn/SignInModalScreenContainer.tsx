import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { showAlert } from '../../device/alert'
import { appleSignIn } from '../../device/signIn/appleSignIn'
import { facebookSignIn } from '../../device/signIn/facebookSignIn'
import { storableError } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import * as signIn from '../../store/users/signIn.ts'
import { SignInForm } from './SignInForm.tsx'

export const SignInModalScreenContainer = ({ showLogo = false }) => {
  const dispatch = useDispatch()
  const { isLoading, isFBAuthLoading, isAppleAuthLoading, error, fbError } = useSelector(state => state.SignInScreen)
  useFocusEffect(useCallback(() => void dispatch(signIn.initStateSignInScreen()), [dispatch]))

  const fail = (caught: unknown) => void dispatch(signIn.authFailed({ fbError: storableError(caught) }))
  const withApple = () => void appleSignIn(user => dispatch(signIn.initAuthenticationWithAppleSignIn(user))).catch(fail)
  const offerOthers = () =>
    showAlert({
      title: t('screen:signIn:FacebookDenied'),
      message: t('screen:signIn:FacebookDeniedDescription'),
      buttons: [
        { text: t('screen:signIn:UseApple'), onPress: withApple },
        { text: t('screen:signIn:UseEmail'), style: 'cancel' },
      ],
    })
  const withFacebook = () =>
    void facebookSignIn(
      token => dispatch(signIn.initAuthenticationWithFacebook({ access_token: token })),
      offerOthers,
    ).catch(fail)

  return (
    <SignInForm
      showLogo={showLogo}
      isLoading={isLoading}
      isFBLoading={isFBAuthLoading}
      isAppleLoading={isAppleAuthLoading}
      error={error}
      fbError={fbError}
      auth={(email, password) => dispatch(signIn.initAuthentication({ email, password }))}
      authWithFacebook={withFacebook}
      authWithAppleSignIn={withApple}
    />
  )
}

/** Fills a tab that shows nothing to visitors. */
export const SignInFirst = () => <SignInModalScreenContainer showLogo />
