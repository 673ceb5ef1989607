import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Icon } from '../../components/ui/Icon.tsx'
import { askFirst } from '../../components/ui/sheets/askFirst.ts'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useStore } from '../../store/hooks.ts'
import { selectUnsentTexts } from '../../store/messages/unsent.ts'
import type { RootState } from '../../store/root.ts'
import { selectIsSendingPlantPhoto } from '../../store/live/listings.ts'
import { selectIsSubmitting } from '../../store/submissions.ts'
import { logOut } from '../../store/users/currentUser.ts'
import { MenuRow } from './MenuRow.tsx'

const { URGENT } = materialTheme.COLORS

/** Enough to recognise them by. */
const shown = { messages: 3, letters: 60 }
const quoted = (text: string) =>
  `“${text.length > shown.letters ? `${text.slice(0, shown.letters)}…` : text || t('screen:messages:Photo')}”`

function linesOf(unsent: readonly string[]) {
  if (unsent.length === 0) return []
  const rest = unsent.length > shown.messages ? ['…'] : []
  const messages = unsent.slice(0, shown.messages).map(quoted)
  return [t('screen:user:LogOutUnsent', { count: unsent.length }), ...messages, ...rest]
}

/** Says first what would be lost. */
const question = (state: RootState) =>
  [
    ...(selectIsSubmitting(state) || selectIsSendingPlantPhoto(state) ? [t('screen:user:LogOutSending')] : []),
    ...linesOf(selectUnsentTexts(state)),
    t('screen:booking:ConfirmAction'),
  ].join('\n')

export const LogOutRow = () => {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const leave = () => {
    dispatch(logOut())
    navigate('Home')
  }
  const ask = () =>
    askFirst({ title: t('screen:user:LogOutLabel'), message: question(getState()), isFinal: true }, leave)

  return (
    <View style={styles.row}>
      <MenuRow
        title={t('screen:user:LogOutLabel')}
        color={URGENT}
        icon={<Icon family="AntDesign" name="logout" size={18} color={URGENT} />}
        onPress={ask}
      />
    </View>
  )
}

const styles = StyleSheet.create({ row: { marginTop: 1.5 * BASE } })
