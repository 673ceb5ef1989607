import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { getMembershipActiveSettings } from '../../components/activePlan.ts'
import { AppText } from '../../components/AppText.tsx'
import { getPaidPlan } from '../../domain/membership.ts'
import { t } from '../../i18n/t.ts'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { PlanBadge } from './PlanBadge.tsx'

/** Tells members which plan is theirs. */
export const MyPlan = () => {
  const user = useSelector(selectMyUser)
  const plan = getPaidPlan(user)
  if (!plan) return null
  return (
    <View style={styles.mine}>
      <AppText size={12} muted>
        {t('screen:membership:YourPlan')}
      </AppText>
      <View style={styles.plan}>
        <AppText bold>{t(getMembershipActiveSettings(user).label)}</AppText>
        <PlanBadge aria-hidden plan={plan} size={17} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  mine: { alignItems: 'flex-end', marginLeft: 'auto' },
  plan: { flexDirection: 'row', alignItems: 'center' },
})
