import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useSteady } from '../../components/ui/hooks/useSteady.ts'
import { handedTo } from '../../components/ui/page/handedTo.tsx'
import { showAlert } from '../../device/alert'
import { appleSignIn } from '../../device/signIn/appleSignIn'
import { facebookSignIn } from '../../device/signIn/facebookSignIn'
import { storableError } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import type { Handed } from '../../navigation/routes.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import * as signIn from '../../store/users/signIn.ts'
import { SignInForm } from './SignInForm.tsx'

interface Props extends Partial<Handed['SignInModal']> {
  showLogo?: boolean
}

const SignIn = ({ showLogo = false, reason, goOn }: Props) => {
  const dispatch = useDispatch()
  const { getState } = useStore()
  // The page closes as soon as somebody is in.
  const leave = useSteady(() => selectCurrentUserIsSignedIn(getState()) && goOn?.())
  useEffect(() => () => void leave(), [leave])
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
      reason={reason}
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

export const SignInModalScreenContainer = handedTo('SignInModal', SignIn)

/** Fills a tab that shows nothing to visitors. */
export const SignInFirst = () => <SignIn showLogo />
