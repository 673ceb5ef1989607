import { StyleSheet } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { getMembershipActiveSettings } from '../../components/users/activePlan.ts'
import type { MyUser } from '../../domain/records/records.ts'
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
