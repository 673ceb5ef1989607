import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import { getDefaultLang, t } from '../../i18n/t.ts'
import { createUser } from '../../store/users/user.ts'
import { emailSchema } from './schemas.ts'
import { SignUpForm, type SubmitProps } from './SignUpForm.tsx'

const SignUpButton = (props: SubmitProps) => <Button title={t('screen:signUp:CTA')} {...props} />

export const EmailSignUp = () => {
  const dispatch = useDispatch()
  return (
    <SignUpForm
      hasPassword
      schema={emailSchema}
      send={values => dispatch(createUser({ ...values, privateData: { language: getDefaultLang() } }))}
      Submit={SignUpButton}
    />
  )
}
