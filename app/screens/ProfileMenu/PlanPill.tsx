import { StyleSheet } from 'react-native'
import { getMembershipActiveSettings } from '../../components/activePlan.ts'
import { AppText } from '../../components/AppText.tsx'
import { Icon } from '../../components/Icon.tsx'
import { reachOf, Tap } from '../../components/Tap.tsx'
import { BASE, kitColors } from '../../components/theme.ts'
import { getIsMember } from '../../domain/membership.ts'
import type { MyUser } from '../../domain/records.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

const height = 22

/** The plan that counts now; it leads to all plans. */
export const PlanPill = ({ user }: { user: MyUser }) => {
  const { label, color } = getMembershipActiveSettings(user)
  // White is lost on the yellow of the free plan.
  const ink = getIsMember(user) ? kitColors.WHITE : kitColors.BLACK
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
