import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { PlanBadge } from '../../components/users/PlanBadge.tsx'
import { t } from '../../i18n/t.ts'
import type { Plan } from './plans.ts'

/** Tells members which plan is theirs. */
export const MyPlan = ({ plan: { _id, name } }: { plan: Plan }) => (
  <View style={styles.mine}>
    <AppText size={12} muted>
      {t('screen:membership:YourPlan')}
    </AppText>
    <View style={styles.plan}>
      <AppText bold>{t(name)}</AppText>
      <PlanBadge aria-hidden plan={_id} size={17} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  mine: { alignItems: 'flex-end', marginLeft: 'auto' },
  plan: { flexDirection: 'row', alignItems: 'center' },
})
