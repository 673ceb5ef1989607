import { StyleSheet } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { getMembershipActiveSettings } from '../../components/users/activePlan.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'

/** Which plan the person has; it leads to all plans. No member reads of the free one while their record is awaited. */
export const MembershipStrip = () => {
  const user = useSelector(selectMyUser)
  const plan = user.id ? getMembershipActiveSettings(user) : undefined
  const name = t('screen:membership:Membership')
  return (
    <Tap
      role="link"
      // All of it below: above it the list ends.
      reach={14}
      style={[styles.strip, { backgroundColor: plan?.color ?? SECONDARY_LIGHT }]}
      onPress={() => navigate('Membership')}
    >
      <AppText bold center size={12} color={plan?.ink} numberOfLines={1}>
        {plan ? `${name}: ${t(plan.label)}` : name}
      </AppText>
    </Tap>
  )
}

const { SECONDARY_LIGHT } = materialTheme.COLORS

const styles = StyleSheet.create({ strip: { minHeight: 30, justifyContent: 'center' } })
