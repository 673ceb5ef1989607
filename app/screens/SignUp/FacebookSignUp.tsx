import { useDispatch } from 'react-redux'
import { FacebookButton } from '../../components/users/FacebookButton.tsx'
import { getDefaultLang, t } from '../../i18n/t.ts'
import type { FacebookData } from '../../store/users/signIn.ts'
import { createUserWithFB } from '../../store/users/user.ts'
import { providerSchema, type SignUpValues } from './schemas.ts'
import { SignUpForm, type SubmitProps } from './SignUpForm.tsx'

interface Props {
  person: FacebookData
  idpToken: string
}

const ContinueButton = (props: SubmitProps) => <FacebookButton title={t('screen:signIn:SignInFacebook')} {...props} />

export const FacebookSignUp = ({ person, idpToken }: Props) => {
  const dispatch = useDispatch()
  const send = ({ password: _none, email, ...values }: SignUpValues) =>
    dispatch(
      createUserWithFB({
        ...values,
        email: email || person.email,
        idpToken,
        privateData: { language: getDefaultLang() },
      }),
    )

  return <SignUpForm schema={providerSchema(person.email)} known={person} send={send} Submit={ContinueButton} />
}
