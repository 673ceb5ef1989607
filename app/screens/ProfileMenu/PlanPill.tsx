import { StyleSheet } from 'react-native'
import { getMembershipActiveSettings } from '../../components/activePlan.ts'
import { AppText } from '../../components/AppText.tsx'
import { Icon } from '../../components/Icon.tsx'
import { reachOf, Tap } from '../../components/Tap.tsx'
import { BASE } from '../../components/theme.ts'
import type { MyUser } from '../../domain/records.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

const height = 22

/** The plan that counts now; it leads to all plans. */
export const PlanPill = ({ user }: { user: MyUser }) => {
  const { label, color, ink } = getMembershipActiveSettings(user)
  return (
    <Tap
      reach={reachOf(height)}
      style={[styles.pill, { backgroundColor: color }]}
      onPress={() => navigate('Membership')}
    >
      <AppText bold size={9} color={ink}>
        {t(label)}
      </AppText>
      <Icon family="AntDesign" name="check-circle" size={10} color={ink} />
    </Tap>
  )
}

const styles = StyleSheet.create({
  pill: {
    minHeight: height,
    paddingHorizontal: BASE / 2,
    gap: BASE / 4,
    borderRadius: height / 2,
    flexDirection: 'row',
    alignItems: 'center',
  },
})
