import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { WarningIcon } from '../../components/ui/WarningIcon.tsx'
import { label, t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { generateUserTmpCode, initUserState } from '../../store/users/user.ts'
import { SlidingDialog } from './SlidingDialog.tsx'

const { COLORS } = materialTheme

interface Props {
  /** Where somebody was about to sign in. */
  typedEmail: string
  isModalVisible: boolean
  setModalVisibility: (isVisible: boolean) => void
}

/** Sends the mail with which a forgotten password is replaced. */
export const ResetPasswordModal = ({ typedEmail, isModalVisible, setModalVisibility }: Props) => {
  const dispatch = useDispatch()
  const { isFBLoading, error, result } = useSelector(state => state.user)
  const [email, setEmail] = useState(typedEmail)
  const [takenOver, setTakenOver] = useState(typedEmail)
  if (takenOver !== typedEmail) {
    setTakenOver(typedEmail)
    setEmail(typedEmail)
  }
  const send = () => dispatch(generateUserTmpCode(email.trim()))

  // Whoever comes back may ask again.
  useEffect(() => {
    if (isModalVisible) dispatch(initUserState())
  }, [dispatch, isModalVisible])

  return (
    <SlidingDialog
      aria-label={t('screen:signIn:PasswordForgotten')}
      isVisible={isModalVisible}
      close={() => setModalVisibility(false)}
    >
      {result === 'success' ? (
        <View role="status" aria-live="polite" style={styles.sent}>
          <View style={styles.circle}>
            <Icon family="Feather" name="mail" size={30} color={COLORS.PRIMARY} />
          </View>
          <AppText p center>
            {t('screen:user:ResetPasswordSent')}
          </AppText>
        </View>
      ) : (
        <>
          <AppText h6 bold center role="heading" style={styles.title}>
            {t('screen:user:ResetPasswordLabel')}
          </AppText>
          <AppText muted center style={styles.text}>
            {t('screen:user:ResetPasswordDescription')}
          </AppText>
          <FormInput
            name="email"
            label={t('screen:signUp:SignupFormemailLabel')}
            placeholder={t('screen:signUp:SignupFormemailPlaceholder')}
            value={email}
            onChangeText={(_, text) => setEmail(text)}
            onSubmitEditing={send}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            textContentType="none"
            returnKeyType="done"
          />
          {error && <ErrorBanner icon={<WarningIcon />} text={label(error.message)} style={styles.error} />}
          <Button title={t('screen:form:Send')} loading={isFBLoading} onPress={send} />
        </>
      )}
    </SlidingDialog>
  )
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 1.5 * BASE },
  text: { marginTop: BASE / 4, marginBottom: 1.5 * BASE },
  error: { alignSelf: 'stretch', marginVertical: 0, marginBottom: BASE },
  sent: { alignItems: 'center', gap: BASE, paddingVertical: BASE },
  circle: {
    width: 4.5 * BASE,
    height: 4.5 * BASE,
    borderRadius: 2.25 * BASE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.SECONDARY_LIGHT,
  },
})
