import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { useForm } from '../../components/ui/form/useForm.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { showAlert } from '../../device/alert'
import { now } from '../../device/clock'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import type { FormRoute } from '../../store/submissions.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { resetState, updateUser } from '../../store/users/user.ts'
import { AccountForm } from './AccountForm.tsx'
import { EmailContactRow, UsernameContactRow } from './ContactRows.tsx'

const { COLORS } = materialTheme

const schema = yup.object({
  firstName: yup.string().trim().required(t('screen:signUp:SignupFormfirstNameRequired')),
  lastName: yup.string().trim().required(t('screen:signUp:SignupFormlastNameRequired')),
})

const screen: FormRoute = ['EditUserInfo']

export const EditUserInfoScreenContainer = () => {
  const dispatch = useDispatch()
  const { id, firstName = '', lastName = '', privateData } = useSelector(selectMyUser)
  const form = useForm({ schema, initial: { firstName, lastName }, live: true })
  const save = useSave(screen, form.changes)

  useFocusEffect(
    useCallback(() => {
      dispatch(getCurrentUser())
      return () => dispatch(resetState())
    }, [dispatch]),
  )
  const isIncomplete = Boolean(id) && !(firstName && lastName)
  const check = useEffectEvent(form.check)
  useEffect(() => {
    if (isIncomplete) check()
  }, [isIncomplete])

  const askToDelete = () =>
    showAlert({
      title: t('screen:user:DeleteProfileDisclaimerTitle'),
      message: t('screen:user:DeleteProfileDisclaimerDescription'),
      buttons: [
        { text: t('screen:form:Back'), style: 'cancel' },
        {
          text: t('screen:user:DeleteProfile'),
          style: 'destructive',
          onPress: () =>
            save.send(
              updateUser({
                form: screen,
                user: { privateData: { wantToDeleteAccount: new Date(now()).toISOString() } },
              }),
            ),
        },
      ],
    })

  return (
    <AccountForm
      title={t('screen:user:PersonalInformation')}
      save={save}
      canSave={form.isValid && form.isChanged}
      onSave={form.submit((_, user) => save.send(updateUser({ form: screen, user })))}
      more={
        <View style={styles.end}>
          <Button clear title={t('screen:user:DeleteProfile')} titleStyle={styles.delete} onPress={askToDelete} />
          {privateData?.wantToDeleteAccount ? (
            <AppText muted center size={13}>
              {t('screen:user:DeleteProfileDisclaimerDescription')}
            </AppText>
          ) : null}
        </View>
      }
    >
      <FormInput {...form.text('firstName')} label={t('screen:user:firstName')} textContentType="givenName" />
      <FormInput {...form.text('lastName')} label={t('screen:user:lastName')} textContentType="familyName" />
      <EmailContactRow />
      <UsernameContactRow />
    </AccountForm>
  )
}

const styles = StyleSheet.create({
  end: {
    marginTop: 1.5 * BASE,
    paddingTop: BASE / 2,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLORS.BORDER_COLOR,
  },
  delete: { color: COLORS.ERROR },
})
