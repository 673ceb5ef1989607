/*
 * Lays out the membership page: billing switch, carousel of plan cards, comparison and small
 * print. The period and the subscribing belong to the parent, while the page itself only remembers
 * which card is turned. A change of period fetches another list of plans, from which one's own and
 * the wanted plan are looked up again by id. The first render leaves out the long comparison, and
 * a deferred one adds it.
 */
import { useDeferredValue, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { BillingPeriodToggle } from './BillingPeriodToggle.tsx'
import { ComparisonHeader, ComparisonTable } from './ComparisonTable.tsx'
import { Disclaimers } from './Disclaimers.tsx'
import { MyPlan } from './MyPlan.tsx'
import { PlanCard } from './PlanCard.tsx'
import { PlanCarousel } from './PlanCarousel.tsx'
import { getPlans } from './plans.ts'

interface Props {
  /** The plan of whoever is signed in. */
  myPlan?: string
  /** The one that the way here was about. */
  wantedPlan?: string
  isYearly: boolean
  toggle: () => void
  subscribe: (planId: string) => void
  isLoading: boolean
  /** There after the checkout could not be opened. */
  tryAgain?: () => void
}

/** Always the same elements, so that no tap draws them again. */
const comparisonHeader = <ComparisonHeader />
const comparison = (
  <>
    <ComparisonTable />
    <Disclaimers />
  </>
)

export const MembershipPage = ({ myPlan, wantedPlan, isYearly, toggle, subscribe, isLoading, tryAgain }: Props) => {
  // The id of the one card that is turned over. As there is room for only one, turning a card
  // turns the previous one back, and turning the same card again clears it.
  const [turned, setTurned] = useState<string>()
  const plans = getPlans(isYearly)
  // Taken from the very list that is mapped below, because a card is recognised as one's own by
  // comparing objects and not ids.
  const mine = plans.find(({ _id }) => _id === myPlan)
  // Whoever is on the free plan has a plan but is no member, and sees neither MyPlan nor the
  // member's starting card.
  const isMember = mine && !mine.isFree
  // -1 when no plan was asked for or its id is unknown. Index 0 is a valid find, so the checks
  // below compare with >= 0. Without a wanted plan the carousel starts at index 2 for members and
  // at 1 for others.
  const wanted = plans.findIndex(({ _id }) => _id === wantedPlan)
  // The long part below the plans does not hold up the page.
  const isWhole = useDeferredValue(true, false)

  // The sticky index counts direct children of the scroll view: top is 0, the carousel 1, the
  // comparison header 2. Anything inserted above the header has to raise it, or the wrong part
  // sticks. The loading overlay lies outside the frame, so it covers the back button and footer as
  // well while the checkout opens.
  return (
    <>
      <ScreenFrame
        back
        isModal
        fixed
        footer={
          tryAgain && (
            <ErrorBanner text={t('screen:form:Error')} style={styles.error}>
              <Button clear color={COLORS.URGENT} title={t('screen:form:TryAgain')} height={44} onPress={tryAgain} />
            </ErrorBanner>
          )
        }
      >
        <ScrollView stickyHeaderIndices={[2]}>
          <View style={styles.top}>
            <View style={styles.title}>
              <HighlightedTitle>{t('screen:membership:Membership')}</HighlightedTitle>
              {isMember && <MyPlan plan={mine} />}
            </View>
            <BillingPeriodToggle isYearly={isYearly} toggle={toggle} />
          </View>
          <PlanCarousel
            startAt={wanted >= 0 ? wanted : isMember ? 2 : 1}
            isWanted={wanted >= 0}
            isInUse={Boolean(turned)}
          >
            {plans.map(plan => (
              <PlanCard
                key={plan._id}
                plan={plan}
                isYearly={isYearly}
                isMine={plan === mine}
                isTurned={plan._id === turned}
                turn={() => setTurned(plan._id === turned ? undefined : plan._id)}
                subscribe={() => subscribe(plan._id)}
              />
            ))}
          </PlanCarousel>
          {comparisonHeader}
          {isWhole && comparison}
        </ScrollView>
      </ScreenFrame>
      {isLoading && (
        <View style={styles.overlay}>
          <ActivityIndicator size="large" color={COLORS.WHITE} aria-label={t('screen:listing:Loading')} />
        </View>
      )}
    </>
  )
}

/**
 * Declared after the elements made above, which is fine because creating an element does not run
 * its component; the colours are first read on rendering.
 */
const { COLORS } = materialTheme
/**
 * The overlay is absolute with zero insets, so it fills its parent and lies over the page without
 * moving anything in it.
 */
const styles = StyleSheet.create({
  top: { paddingHorizontal: BASE, paddingBottom: BASE, gap: BASE / 2 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  error: { marginVertical: 0, paddingVertical: BASE / 2 },
  overlay: {
    position: 'absolute',
    zIndex: 2,
    inset: 0,
    justifyContent: 'center',
    backgroundColor: COLORS.DEEP_VEIL,
  },
})
