import { doneBar } from '../../components/ui/form/doneBar.ts'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { useForm } from '../../components/ui/form/useForm.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import type { FormRoute } from '../../store/submissions.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { updateUser } from '../../store/users/user.ts'
import { AccountForm } from './AccountForm.tsx'

const schema = yup.object({ bio: yup.string().trim().defined() })

const screen: FormRoute = ['UpdateCurrentUserBio']

/** A saved bio leads back to where it is shown. */
export const UpdateCurrentUserBioScreenContainer = () => {
  const { bio = '' } = useSelector(selectMyUser)
  const form = useForm({ schema, initial: { bio }, live: true })
  const save = useSave(screen, form.changes)

  return (
    <AccountForm
      title={t('screen:user:ProfileSettingsFormbioHeading')}
      save={save}
      bar={doneBar}
      canSave={form.isValid && form.isChanged}
      onSave={form.submit(user => save.send(updateUser({ form: screen, user }, undefined, true, true)))}
    >
      <FormInput
        {...form.text('bio')}
        label={t('screen:user:ProfileSettingsFormbioLabel')}
        placeholder={t('screen:user:ProfileSettingsFormbioPlaceholder')}
        textContentType="textarea"
      />
      <AppText muted size={13}>
        {t('screen:user:ProfileSettingsFormbioInfo')}
      </AppText>
    </AccountForm>
  )
}
