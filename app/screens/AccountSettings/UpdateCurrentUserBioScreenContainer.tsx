import { AppText } from '../../components/AppText.tsx'
import { doneBar } from '../../components/form/doneBar.ts'
import { FormInput } from '../../components/form/FormInput.tsx'
import { useForm } from '../../components/form/useForm.ts'
import { useSave } from '../../components/form/useSave.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import type { Form } from '../../store/saves.ts'
import { updateUser } from '../../store/user.ts'
import { AccountForm } from './AccountForm.tsx'

const schema = yup.object({ bio: yup.string().trim().defined() })

const screen: Form = ['UpdateCurrentUserBio']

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
