/*
 * Welcomes a new member with a picture, a badge and a text for the plan, then sends them on. Where
 * the button leads, and what it says, depends on the route below this one in the navigation stack:
 * somebody who came from another task returns to it, everyone else goes to the feed. Leaving also
 * reloads the current user.
 */
import { useNavigationState } from '@react-navigation/native'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { Picture } from '../../components/ui/Picture.tsx'
import { WordmarkLogo } from '../../components/ui/pictures/WordmarkLogo.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { PlanBadge } from '../../components/users/PlanBadge.tsx'
import { MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED } from '../../domain/users/membership.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation, navigate } from '../../navigation/service.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { getPlans } from './plans.ts'

const { COLORS } = materialTheme

const textOf = (plan: string) => {
  if (plan === MEMBERSHIP_STARTER) return 'screen:membership:NewStarterMemberSuccess'
  if (plan === MEMBERSHIP_VERIFIED) return 'screen:membership:NewVerifiedMemberSuccess'
  // Also the answer for a plan that matches neither check above, so a new plan gets this text
  // until it has a branch of its own.
  return 'screen:membership:NewInternationalMemberSuccess'
}

export const MembershipCongratulations = ({ username, plan }: { username?: string; plan: string }) => {
  const dispatch = useDispatch()
  // A seller may have bought it from their form, and a buyer on the way to a cheaper rate.
  const isOnTheWay = useNavigationState(({ routes, index }) => (routes[index - 1]?.name ?? 'Main') !== 'Main')
  // The reload is started first but not awaited, so a slow answer does not hold up the way out,
  // and the screen underneath may show the old record for a moment.
  const leave = () => {
    dispatch(getCurrentUser())
    // With the routes Main, a form and this one, the previous name is the form's, and going back
    // returns to it. With Main directly below, or nothing below at all, the name counts as Main
    // and the feed opens.
    if (isOnTheWay) goBackNavigation()
    else navigate('MyFeed')
  }

  // The list of plans is searched only for the picture. An id that is not in it leaves the source
  // undefined, while the rest of the page still appears.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <WordmarkLogo width={240} height={65} />
      <Picture
        source={getPlans(true).find(({ _id }) => _id === plan)?.image}
        contentFit="cover"
        contentPosition="top"
        style={styles.picture}
      />
      <View style={styles.name}>
        <AppText bold h4>
          {username}
        </AppText>
        <PlanBadge plan={plan} size={26} />
      </View>
      <AppText bold h2 center role="heading" aria-level={1}>
        {t('screen:membership:Congratulations')}
      </AppText>
      <AppText p center style={styles.text}>
        {t(textOf(plan))}
      </AppText>
      <Button
        title={t(isOnTheWay ? 'screen:form:Continue' : 'screen:membership:BackToActivity')}
        icon={<Icon family="Feather" name="arrow-right" color={COLORS.WHITE} />}
        iconRight
        width={280}
        onPress={leave}
      />
    </ScrollView>
  )
}

/**
 * A radius of 110 is half of 220 and makes the picture a circle; the three numbers belong
 * together.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 2 * BASE, gap: BASE },
  picture: { width: 220, height: 220, borderRadius: 110 },
  name: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  text: { maxWidth: 340, paddingBottom: BASE },
})
