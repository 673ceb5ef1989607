import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Icon } from '../../components/ui/Icon.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { logOut } from '../../store/users/currentUser.ts'
import { MenuRow } from './MenuRow.tsx'

const { URGENT } = materialTheme.COLORS

export const LogOutRow = () => {
  const dispatch = useDispatch()
  const leave = () => {
    dispatch(logOut())
    navigate('Home')
  }
  const ask = () =>
    showAlert({
      title: t('screen:user:LogOutLabel'),
      message: t('screen:booking:ConfirmAction'),
      buttons: [
        { text: t('screen:form:No'), style: 'cancel' },
        { text: t('screen:form:Yes'), style: 'destructive', onPress: leave },
      ],
    })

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
