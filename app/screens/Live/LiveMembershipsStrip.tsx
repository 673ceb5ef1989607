import { ScrollView, StyleSheet } from 'react-native'
import { ringRoom } from '../../components/ui/lists/ringRoom.ts'
import { Picture } from '../../components/ui/Picture.tsx'
import { EarlyAccessPicture } from '../../components/ui/pictures/EarlyAccessPicture.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { getMembershipActiveSettings } from '../../components/users/activePlan.ts'
import { planCards } from '../../components/users/planCards.ts'
import { MEMBERSHIP_FREE, paidPlans } from '../../domain/users/membership.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserIsSignedIn, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { side, StripCard } from './StripCard.tsx'

/** The seller plans, and the way to become a host. */
export const LiveMembershipsStrip = () => {
  const user = useSelector(selectMyUser)
  const { membershipPlanId } = getMembershipActiveSettings(user)
  const own = paidPlans.find(plan => plan === membershipPlanId) ?? MEMBERSHIP_FREE
  const plans = [own, ...paidPlans.filter(plan => plan !== own)] as const
  // Nobody's plan is told before their record is there.
  const isAwaited = useSelector(selectCurrentUserIsSignedIn) && !user.id
  const titles = [...(isAwaited ? [] : [t('screen:user:MySubscription')]), t('screen:membership:Memberships')]

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={ringRoom.row}
      contentContainerStyle={styles.strip}
    >
      {!user.metadata?.canCreateLiveSession && (
        <StripCard title={t('screen:live:EarlyAccess')} onPress={() => navigate('LiveBetaNeedPermission')}>
          <EarlyAccessPicture width={side} height={side} />
        </StripCard>
      )}
      {plans.map((plan, place) => {
        const { image, name } = planCards[plan]
        return (
          <StripCard
            key={plan}
            title={titles[place]}
            color={place === titles.length - 1 ? materialTheme.COLORS.VERIFIED : undefined}
            name={t(name)}
            onPress={() => navigate('Membership')}
          >
            <Picture source={image} style={styles.plan} />
          </StripCard>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  strip: { ...ringRoom.content, paddingHorizontal: BASE, gap: 0.75 * BASE },
  // Its lower third is bare ground, for words.
  plan: { width: side, height: 1.5 * side, marginTop: -20 },
})
