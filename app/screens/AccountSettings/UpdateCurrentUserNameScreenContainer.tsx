import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { useForm } from '../../components/ui/form/useForm.ts'
import { useRefusal } from '../../components/ui/form/useRefusal.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { USERNAME_INVALID } from '../../domain/accountRules.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import type { StoredError } from '../../store/reducer.ts'
import { updateMyUserName, usernameForm } from '../../store/users/currentUser.ts'
import { selectCurrentUserUserName } from '../../store/users/currentUserSelectors.ts'
import { AccountForm } from './AccountForm.tsx'

const schema = yup.object({
  username: yup.string().trim().required(t('screen:form:RequiredField')).username(t('screen:form:UsernameFormatError')),
})

const mistakesIn = ({ message }: StoredError) =>
  message === USERNAME_INVALID ? { username: t('screen:signUp:SignupFailedUsernameAlreadyTaken') } : undefined

export const UpdateCurrentUserNameScreenContainer = () => {
  const form = useForm({ schema, initial: { username: useSelector(selectCurrentUserUserName) }, live: true })
  const save = useSave(usernameForm, form.changes)
  const error = useRefusal(form, save.error, mistakesIn)

  return (
    <AccountForm
      title={t('screen:user:UpdateUserName')}
      save={{ ...save, error }}
      canSave={form.isValid && form.isChanged}
      onSave={form.submit(({ username }) => save.send(updateMyUserName(username)))}
    >
      <FormInput
        {...form.text('username')}
        label=""
        aria-label={t('screen:user:Username')}
        placeholder={t('screen:user:Username')}
        autoCapitalize="none"
        autoCorrect={false}
        textContentType="nickname"
        returnKeyType="done"
      />
    </AccountForm>
  )
}
