/*
 * Draws monthly and yearly billing as one switch that keeps no state of its own: isYearly comes
 * from the parent, a tap calls toggle, and the look changes once the parent passes the new value.
 * Shadow and bold type mark the chosen half.
 */
import { StyleSheet, View } from 'react-native'
import { layoutStyles } from '../../components/ui/layoutStyles.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

interface Props {
  /**
   * Also the checked state for screen readers. The switch's label names yearly billing, so checked
   * has to mean yearly.
   */
  isYearly: boolean
  toggle: () => void
}

/** Two halves of one switch: a tap on either changes over. */
export const BillingPeriodToggle = ({ isYearly, toggle }: Props) => (
  <Tap
    role="switch"
    aria-checked={isYearly}
    aria-label={`${t('screen:membership:BilledYearly')}, ${t('screen:membership:BilledYearlyDiscount')}`}
    onPress={toggle}
    style={styles.toggle}
  >
    <View style={[styles.half, !isYearly && [layoutStyles.shadow, styles.chosen]]}>
      <AppText bold={!isYearly} center>
        {t('screen:membership:BilledMonthly')}
      </AppText>
    </View>
    <View style={styles.divider} />
    <View style={[styles.half, isYearly && [layoutStyles.shadow, styles.chosen]]}>
      <AppText bold={isYearly} center>
        {t('screen:membership:BilledYearly')}
      </AppText>
      <AppText bold italic center size={12} color={COLORS.PRIMARY}>
        {t('screen:membership:BilledYearlyDiscount')}
      </AppText>
    </View>
  </Tap>
)

/**
 * The half's radius is the outer radius less the padding, BASE - BASE / 4 = 0.75 * BASE, which
 * keeps the two curves parallel; change them together. Stretching gives both halves the same
 * height although the yearly one has a second line.
 */
const styles = StyleSheet.create({
  toggle: {
    flexDirection: 'row',
    alignItems: 'stretch',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 340,
    minHeight: 52,
    padding: BASE / 4,
    borderRadius: BASE,
    backgroundColor: COLORS.GREY,
  },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 0.75 * BASE },
  chosen: { boxShadow: `0px 1px 4px ${COLORS.SHADOW}` },
  divider: { width: 1, marginVertical: BASE / 2, backgroundColor: COLORS.DEFAULT },
})
