import { newPassword } from '../../components/ui/form/fieldRules.ts'
import { PasswordInput } from '../../components/ui/form/PasswordInput.tsx'
import { useForm } from '../../components/ui/form/useForm.ts'
import { useRefusal } from '../../components/ui/form/useRefusal.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { isChangePasswordWrongPassword } from '../../domain/errors.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import type { StoredError } from '../../store/reducer.ts'
import { passwordForm, updateMyPassword } from '../../store/users/currentUser.ts'
import { AccountForm } from './AccountForm.tsx'

const schema = yup.object({
  newPassword,
  currentPassword: yup.string().required(t('screen:user:ConfirmWithPasswordRequired')),
})
const initial = { newPassword: '', currentPassword: '' }

const mistakesIn = (error: StoredError) =>
  isChangePasswordWrongPassword(error) ? { currentPassword: t('screen:user:WrongPassword') } : undefined

export const UpdateCurrentUserPasswordScreenContainer = () => {
  const form = useForm({ schema, initial, live: true })
  const save = useSave(passwordForm, form.changes, form.restart)
  const error = useRefusal(form, save.error, mistakesIn)

  return (
    <AccountForm
      title={t('screen:user:PasswordChangePagetitle')}
      save={{ ...save, error }}
      canSave={form.isValid && form.isChanged}
      onSave={form.submit(({ newPassword, currentPassword }) =>
        save.send(updateMyPassword(newPassword, currentPassword)),
      )}
    >
      <PasswordInput
        {...form.text('newPassword')}
        label={t('screen:user:PasswordChangeFormnewPasswordLabel')}
        placeholder={t('screen:user:PasswordChangeFormnewPasswordPlaceholder')}
        textContentType="newPassword"
        returnKeyType="done"
      />
      {form.values.newPassword !== '' && (
        <PasswordInput
          {...form.text('currentPassword')}
          label={t('screen:user:PasswordChangeCurrent')}
          placeholder={t('screen:user:ConfirmWithPasswordPlaceholder')}
          returnKeyType="done"
        />
      )}
    </AccountForm>
  )
}
