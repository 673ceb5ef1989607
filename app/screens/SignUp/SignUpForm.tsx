import { StyleSheet, View } from 'react-native'
import type { ObjectSchema } from 'yup'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { CheckboxField } from '../../components/ui/form/CheckboxField.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { MistakesInView } from '../../components/ui/form/MistakesInView.tsx'
import { PasswordInput } from '../../components/ui/form/PasswordInput.tsx'
import { SelectField } from '../../components/ui/form/SelectField.tsx'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { useForm } from '../../components/ui/form/useForm.ts'
import { useOutcome } from '../../components/ui/form/useOutcome.ts'
import { useRefusal } from '../../components/ui/form/useRefusal.ts'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { WarningIcon } from '../../components/ui/WarningIcon.tsx'
import { KeyboardScroll } from '../../device/input/KeyboardScroll'
import { getCountryCodes } from '../../domain/countries.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsSigningUp, selectSignUpError, takenIn } from './progress.ts'
import type { SignUpValues } from './schemas.ts'
import { TermsLine } from './TermsLine.tsx'

const { COLORS } = materialTheme

export interface SubmitProps {
  loading: boolean
  onPress: () => void
}
interface Props {
  schema: ObjectSchema<SignUpValues>
  /** What the provider tells of the person. */
  known?: Pick<SignUpValues, 'email' | 'firstName' | 'lastName'>
  isEmailFixed?: boolean
  hasPassword?: boolean
  send: (values: SignUpValues) => void
  /** The button that sends the form: each provider wants its own. */
  Submit: React.ComponentType<SubmitProps>
}

/** The long form of every sign-up. */
export const SignUpForm = ({ schema, known, isEmailFixed, hasPassword, send, Submit }: Props) => {
  const form = useForm({ schema, initial: { ...schema.getDefault(), ...known } })
  const isBusy = useSelector(selectIsSigningUp)
  const error = useRefusal(form, useOutcome(useSelector(selectSignUpError), form.changes), takenIn)
  const scroll = useErrorInView(error)
  const room = useBottomRoom()

  const submit = () => {
    if (!isBusy) form.submit(send)()
  }

  return (
    <>
      <KeyboardScroll
        ref={scroll}
        bar={hasPassword ? doneBar : undefined}
        keyboardShouldPersistTaps="handled"
        style={styles.fill}
        contentContainerStyle={[styles.column, styles.fields]}
      >
        <MistakesInView scroll={scroll} refusals={form.refusals}>
          <FormInput
            {...form.text('email')}
            label={t('screen:signUp:SignupFormemailLabel')}
            placeholder={t('screen:signUp:SignupFormemailPlaceholder')}
            disabled={isEmailFixed}
            keyboardType="email-address"
            autoCapitalize="none"
            // One signs in with the address: password managers keep the new password under it.
            textContentType="username"
            autoComplete="email"
            returnKeyType="done"
          />
          <FormInput
            {...form.text('username')}
            label={t('screen:signUp:SignupFormUsernameLabel')}
            placeholder={t('screen:signUp:SignupFormUsernamePlaceholder')}
            autoCapitalize="none"
            textContentType="nickname"
            returnKeyType="done"
          />
          <FormInput
            {...form.text('firstName')}
            label={t('screen:signUp:SignupFormfirstNameLabel')}
            placeholder={t('screen:signUp:SignupFormfirstNamePlaceholder')}
            textContentType="givenName"
            returnKeyType="done"
          />
          <FormInput
            {...form.text('lastName')}
            label={t('screen:signUp:SignupFormlastNameLabel')}
            placeholder={t('screen:signUp:SignupFormlastNamePlaceholder')}
            textContentType="familyName"
            returnKeyType="done"
          />
          <SelectField
            {...form.pick('country')}
            items={getCountryCodes()}
            label={t('screen:signUp:SignupFormCountryLabel')}
            placeholder={t('screen:signUp:SignupFormCountryPlaceholder')}
            searchPlaceholder={t('screen:signUp:SignupFormCountryPlaceholder')}
          />
          {hasPassword && (
            <PasswordInput
              {...form.text('password')}
              label={t('screen:signUp:SignupFormpasswordLabel')}
              placeholder={t('screen:signUp:SignupFormpasswordPlaceholder')}
              textContentType="newPassword"
              returnKeyType="done"
            />
          )}
        </MistakesInView>
        <CheckboxField
          {...form.tick('hasAcceptedNewsletter')}
          small
          iconRight
          lightLabel
          hideDivider
          label={t('screen:signUp:SignupFormacceptNewsletter')}
        />
        <TermsLine />
        {error && <ErrorBanner icon={<WarningIcon />} text={t('screen:form:Error')} />}
      </KeyboardScroll>
      <View style={[styles.footer, room]}>
        <View style={styles.column}>
          <Submit loading={isBusy} onPress={submit} />
        </View>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 1.5 * BASE },
  fields: { paddingVertical: BASE },
  footer: {
    paddingTop: BASE,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLORS.BORDER_COLOR,
  },
})
