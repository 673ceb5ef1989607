import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { email } from '../../components/ui/form/fieldRules.ts'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { PasswordInput } from '../../components/ui/form/PasswordInput.tsx'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { useForm } from '../../components/ui/form/useForm.ts'
import { useOutcome } from '../../components/ui/form/useOutcome.ts'
import { WordmarkLogo } from '../../components/ui/pictures/WordmarkLogo.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { UnseenTitle } from '../../components/ui/text/UnseenTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { WarningIcon } from '../../components/ui/WarningIcon.tsx'
import { FacebookButton } from '../../components/users/FacebookButton.tsx'
import { KeyboardScroll } from '../../device/input/KeyboardScroll'
import { AppleButton } from '../../device/signIn/AppleButton'
import { hasAppleSignIn } from '../../device/signIn/appleSignIn'
import { hasFacebookSignIn } from '../../device/signIn/facebookSignIn'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import type { StoredError } from '../../store/reducer.ts'
import { errorText } from './errorText.ts'
import { ResetPasswordModal } from './ResetPasswordModal.tsx'

const { COLORS } = materialTheme

const hasOtherWays = hasFacebookSignIn || hasAppleSignIn

const schema = yup.object({
  email,
  password: yup.string().default('').required(t('screen:signUp:SignupFormpasswordRequired')),
})

interface Props {
  showLogo: boolean
  /** What somebody signs in for. */
  reason?: string
  isLoading: boolean
  isFBLoading: boolean
  isAppleLoading: boolean
  error: StoredError | null
  fbError: StoredError | null
  auth: (email: string, password: string) => void
  authWithFacebook: () => void
  authWithAppleSignIn: () => void
}

const Failure = ({ text }: { text: string }) => (
  <ErrorBanner icon={<WarningIcon />} text={text} style={styles.failure} />
)

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Tap role="link" reach={12} onPress={onPress}>
    <AppText underline color={COLORS.PRIMARY}>
      {text}
    </AppText>
  </Tap>
)

export const SignInForm = (props: Props) => {
  const { showLogo, reason, isLoading, isFBLoading, isAppleLoading, fbError } = props
  const form = useForm({ schema, initial: schema.getDefault() })
  const error = useOutcome(props.error, form.changes)
  const [isResetting, setIsResetting] = useState(false)
  const scroll = useErrorInView(error)
  const { top } = useSafeAreaInsets()
  const send = form.submit(({ email, password }) => props.auth(email, password))

  return (
    <>
      <KeyboardScroll
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.page, { paddingTop: top + (showLogo ? 3 : 1) * BASE }]}
      >
        {showLogo ? (
          <>
            <UnseenTitle>{t('screen:signIn:Title')}</UnseenTitle>
            <WordmarkLogo width={220} height={65} style={styles.logo} />
          </>
        ) : (
          <View style={styles.title}>
            <HighlightedTitle>{t('screen:signIn:Title')}</HighlightedTitle>
            {reason && <AppText>{reason}</AppText>}
          </View>
        )}
        <FormInput
          {...form.text('email')}
          label={t('screen:signUp:SignupFormemailLabel')}
          placeholder={t('screen:signUp:SignupFormemailPlaceholder')}
          keyboardType="email-address"
          autoCapitalize="none"
          textContentType="emailAddress"
          returnKeyType="done"
        />
        <PasswordInput
          {...form.text('password')}
          label={t('screen:signUp:SignupFormpasswordLabel')}
          placeholder={t('screen:signUp:SignupFormpasswordPlaceholder')}
          returnKeyType="done"
          onSubmitEditing={send}
        />
        <View style={styles.forgotten}>
          <Link text={t('screen:signIn:PasswordForgotten')} onPress={() => setIsResetting(true)} />
        </View>
        {error && <Failure text={errorText(error)} />}
        {fbError && <Failure text={t('screen:form:Error')} />}
        <Button title={t('screen:signIn:CTA')} loading={isLoading} onPress={send} />
        <View style={styles.newcomer}>
          <AppText>{t('screen:signIn:NoAccountLabel')}</AppText>
          <Link text={t('screen:signIn:SignUp')} onPress={() => navigate('SignUpModal')} />
        </View>
        {hasOtherWays && <AppText muted center>{`— ${t('screen:form:Or')} —`}</AppText>}
        <View style={styles.others}>
          {hasFacebookSignIn && (
            <FacebookButton
              title={t('screen:signIn:SignInFacebook')}
              loading={isFBLoading}
              onPress={props.authWithFacebook}
            />
          )}
          {hasAppleSignIn && <AppleButton height={44} onPress={props.authWithAppleSignIn} />}
          {isAppleLoading && <ActivityIndicator color={COLORS.PRIMARY} />}
        </View>
      </KeyboardScroll>
      <ResetPasswordModal
        typedEmail={form.values.email}
        isModalVisible={isResetting}
        setModalVisibility={setIsResetting}
      />
    </>
  )
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingHorizontal: 1.5 * BASE,
    paddingBottom: 2 * BASE,
  },
  logo: { maxWidth: '100%', alignSelf: 'center', marginBottom: 3 * BASE },
  title: { gap: BASE / 2, marginBottom: 1.5 * BASE },
  forgotten: { alignItems: 'flex-end', marginBottom: 1.5 * BASE },
  failure: { alignSelf: 'stretch', marginVertical: 0, marginBottom: 1.5 * BASE },
  newcomer: { flexDirection: 'row', justifyContent: 'center', gap: BASE / 4, marginVertical: 1.5 * BASE },
  others: { gap: 0.75 * BASE, marginTop: 1.5 * BASE },
})
