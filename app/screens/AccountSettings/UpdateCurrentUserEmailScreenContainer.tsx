import { email } from '../../components/ui/form/fieldRules.ts'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { PasswordInput } from '../../components/ui/form/PasswordInput.tsx'
import { useForm } from '../../components/ui/form/useForm.ts'
import { useRefusal } from '../../components/ui/form/useRefusal.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { isChangeEmailTakenError, isChangeEmailWrongPassword } from '../../domain/errors.ts'
import { type Mistakes, yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import type { StoredError } from '../../store/reducer.ts'
import { emailForm, updateMyEmail } from '../../store/users/currentUser.ts'
import { selectCurrentUserEmail } from '../../store/users/currentUserSelectors.ts'
import { AccountForm } from './AccountForm.tsx'

const schema = yup.object({
  email,
  currentPassword: yup.string().required(t('screen:user:ConfirmWithPasswordRequired')),
})

const mistakesIn = (error: StoredError): Mistakes | undefined => {
  if (isChangeEmailTakenError(error)) return { email: t('screen:signUp:SignupFailedEmailAlreadyTaken') }
  if (isChangeEmailWrongPassword(error)) return { currentPassword: t('screen:user:WrongPassword') }
}

export const UpdateCurrentUserEmailScreenContainer = () => {
  const initial = { email: useSelector(selectCurrentUserEmail) ?? '', currentPassword: '' }
  const form = useForm({ schema, initial, live: true })
  const save = useSave(emailForm, form.changes, form.restart)
  const error = useRefusal(form, save.error, mistakesIn)
  const isNew = form.values.email.trim() !== initial.email

  return (
    <AccountForm
      title={t('screen:user:UpdateEmail')}
      save={{ ...save, error }}
      canSave={form.isValid && isNew}
      onSave={form.submit(({ email, currentPassword }) => save.send(updateMyEmail(email, currentPassword)))}
    >
      <FormInput
        {...form.text('email')}
        label={t('screen:signUp:SignupFormemailLabel')}
        placeholder={t('screen:signUp:SignupFormemailPlaceholder')}
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="email-address"
        textContentType="emailAddress"
        returnKeyType="done"
      />
      {isNew && (
        <PasswordInput
          {...form.text('currentPassword')}
          label={t('screen:signUp:SignupFormpasswordLabel')}
          placeholder={t('screen:user:ConfirmWithPasswordPlaceholder')}
          returnKeyType="done"
        />
      )}
    </AccountForm>
  )
}
