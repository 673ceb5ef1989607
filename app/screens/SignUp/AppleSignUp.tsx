import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { AppleButton } from '../../device/signIn/AppleButton'
import { getDefaultLang } from '../../i18n/t.ts'
import type { AppleData } from '../../store/users/signIn.ts'
import { createUserWithApple } from '../../store/users/user.ts'
import { providerSchema, type SignUpValues } from './schemas.ts'
import { SignUpForm, type SubmitProps } from './SignUpForm.tsx'

interface Props {
  person: AppleData
  idpToken: string
}

/** The system's button shows no spinner of its own: there is room for one below it. */
const ContinueButton = ({ loading, onPress }: SubmitProps) => (
  <View style={styles.frame}>
    <AppleButton height={45} onPress={onPress} />
    {loading && <ActivityIndicator color={materialTheme.COLORS.PRIMARY} style={styles.spinner} />}
  </View>
)

export const AppleSignUp = ({ person, idpToken }: Props) => {
  const dispatch = useDispatch()
  const { userId, email, firstName, lastName } = person
  const send = ({ password: _none, country, hasAcceptedNewsletter, ...values }: SignUpValues) =>
    dispatch(
      createUserWithApple({
        ...values,
        userId,
        idpToken,
        privateData: { language: getDefaultLang() },
        protectedData: { hasAcceptedNewsletter, country },
      }),
    )

  return (
    <SignUpForm
      schema={providerSchema(email)}
      known={{ email, firstName, lastName }}
      isEmailFixed={email !== ''}
      send={send}
      Submit={ContinueButton}
    />
  )
}

const styles = StyleSheet.create({
  frame: { paddingBottom: 1.5 * BASE },
  spinner: { position: 'absolute', bottom: 0, alignSelf: 'center' },
})
