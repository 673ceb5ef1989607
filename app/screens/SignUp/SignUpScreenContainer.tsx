import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { Keyboard } from 'react-native'
import { useDispatch } from 'react-redux'
import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { initUserState } from '../../store/users/user.ts'
import { AppleSignUp } from './AppleSignUp.tsx'
import { EmailSignUp } from './EmailSignUp.tsx'
import { FacebookSignUp } from './FacebookSignUp.tsx'

interface Props {
  route: { params?: RouteParams['SignUpModal'] }
}

/** Who comes from a provider brings its data along; they are gone once the page is loaded anew. */
export const SignUpScreenContainer = ({ route }: Props) => {
  const dispatch = useDispatch()
  const { fbData, appleData, idpToken } = useSelector(state => state.SignInScreen)
  const { isFBSignUp, isAppleSignUp } = route.params ?? {}
  useFocusEffect(
    useCallback(() => {
      Keyboard.dismiss()
      dispatch(initUserState())
    }, [dispatch]),
  )

  if (isFBSignUp && fbData && idpToken) return <FacebookSignUp person={fbData} idpToken={idpToken} />
  if (isAppleSignUp && appleData && idpToken) return <AppleSignUp person={appleData} idpToken={idpToken} />
  return <EmailSignUp />
}
