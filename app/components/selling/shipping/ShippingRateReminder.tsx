/*
 * Shows a seller a sentence about shipping rates and a button that leads to the Membership page.
 * It takes no props: the plan of the current user in the store decides the sentence, the label of
 * the button, whether a pill with the present rate stands above, and whether anything is drawn at
 * all.
 */
import { StyleSheet, View } from 'react-native'
import {
  getPaidPlan,
  MEMBERSHIP_INTL,
  MEMBERSHIP_STARTER,
  MEMBERSHIP_VERIFIED,
} from '../../../domain/users/membership.ts'
import type { TextKey } from '../../../i18n/keys.ts'
import { t } from '../../../i18n/t.ts'
import { navigate } from '../../../navigation/service.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectMyUser } from '../../../store/users/currentUserSelectors.ts'
import { Button } from '../../ui/Button.tsx'
import { memoField } from '../../ui/form/memoField.ts'
import { UpsMark } from '../../ui/pictures/UpsMark.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { RichText } from '../../ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'

const { COLORS } = materialTheme

/** Tells sellers at which flat rate their buyers get a plant, and with which plan it would be less. */
export const ShippingRateReminder = memoField(() => {
  // The plan is worked out inside the selector, so other changes to the user, which leave the plan
  // as it is, need no new drawing.
  const plan = useSelector(state => getPaidPlan(selectMyUser(state)))
  // This has to come before the lookup below, because rates has no entry for this plan.
  if (plan === MEMBERSHIP_INTL) return null
  // Only the label depends on this: verified sellers read about benefits, the others about an
  // upgrade, and both land on the same page.
  const isVerified = plan === MEMBERSHIP_VERIFIED
  return (
    <View style={styles.reminder}>
      {plan === MEMBERSHIP_STARTER && (
        <View style={styles.pill}>
          <RichText
            size={12}
            color={COLORS.PRIMARY_INVERT}
            textKey="screen:membership:CurrentStarterSellerBenefitShippingRate"
          />
        </View>
      )}
      <View style={styles.box}>
        <UpsMark width={76} />
        <View style={styles.offer}>
          <AppText size={12} color={COLORS.WHITE}>
            {t(rates[plan ?? 'none'])}
          </AppText>
          <Button
            secondary
            width={140}
            height={40}
            containerStyle={styles.button}
            title={t(isVerified ? 'screen:membership:Benefits' : 'screen:membership:Upgrade')}
            onPress={() => navigate('Membership')}
          />
        </View>
      </View>
    </View>
  )
})

/**
 * The key is the plan a seller has now, but the text may be about the next one: a starter reads
 * the rate of the verified plan, and a seller without a plan, through 'none', that of the starter
 * plan. A plan that is newly let through to the lookup needs an entry here.
 */
const rates = {
  [MEMBERSHIP_VERIFIED]: 'screen:membership:AlreadyVerifiedBenefitShippingRate',
  [MEMBERSHIP_STARTER]: 'screen:membership:VerifiedBenefitShippingRate',
  none: 'screen:membership:StarterBenefitShippingRate',
} as const satisfies Record<string, TextKey>

/**
 * The offer wants at least 120 beside the mark of 76. When the box has less room than both and the
 * gap between them, the offer wraps below the mark and grows to the full width.
 */
const styles = StyleSheet.create({
  reminder: { gap: BASE / 2 },
  pill: {
    alignSelf: 'flex-start',
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    borderRadius: 20,
    backgroundColor: COLORS.PRIMARY,
  },
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: BASE,
    padding: BASE,
    borderRadius: 10,
    backgroundColor: COLORS.BLACK,
  },
  offer: { flexGrow: 1, flexShrink: 1, flexBasis: 120, gap: BASE / 2 },
  button: { alignSelf: 'flex-end' },
})
