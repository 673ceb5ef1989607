import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import {
  selectCurrentUserEmail,
  selectCurrentUserUserName,
  selectMyUser,
} from '../../store/users/currentUserSelectors.ts'

const { COLORS } = materialTheme

interface Props {
  label: string
  value?: string
  onPress: () => void
}

/** Something that has a form of its own. */
const ContactRow = ({ label, value, onPress }: Props) => (
  <Tap aria-label={`${t('screen:form:Edit')}, ${label}, ${value ?? ''}`} onPress={onPress} style={styles.row}>
    <View style={styles.texts}>
      <AppText bold size={16} color={COLORS.TRUE_BLACK}>
        {label}
      </AppText>
      <AppText size={15}>{value}</AppText>
    </View>
    <AppText underline size={15} color={COLORS.PRIMARY_LIGHT}>
      {t('screen:form:Edit')}
    </AppText>
  </Tap>
)

export const EmailContactRow = () => {
  const email = useSelector(selectCurrentUserEmail)
  const isVerified = useSelector(state => selectMyUser(state).emailVerified)
  return (
    <View style={styles.block}>
      <ContactRow label={t('screen:user:Email')} value={email} onPress={() => navigate('UpdateCurrentUserEmail')} />
      <View style={styles.divider} />
      <View style={styles.state}>
        <Icon
          family="Feather"
          name={isVerified ? 'check-circle' : 'x-circle'}
          size={18}
          color={isVerified ? COLORS.SUCCESS_DARK : COLORS.ERROR}
        />
        <AppText size={13} muted={!isVerified} color={COLORS.SUCCESS_DARK} style={styles.texts}>
          {t(
            isVerified
              ? 'screen:user:ContactDetailsFormemailVerified'
              : 'screen:user:ContactDetailsFormemailUnverified',
          )}
        </AppText>
      </View>
    </View>
  )
}

export const UsernameContactRow = () => {
  const username = useSelector(selectCurrentUserUserName)
  return (
    <View style={styles.block}>
      <ContactRow
        label={t('screen:user:Username')}
        value={username}
        onPress={() => navigate('UpdateCurrentUserName')}
      />
      <View style={styles.divider} />
    </View>
  )
}

const styles = StyleSheet.create({
  block: { marginBottom: BASE },
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE, paddingBottom: BASE / 2 },
  texts: { flexShrink: 1, flexGrow: 1, gap: BASE / 4 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: COLORS.INPUT },
  state: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2, marginTop: BASE / 2 },
})
