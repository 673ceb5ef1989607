/*
 * Compares the plans in a grid built from the columns and sections of features.ts. Each row walks
 * through the same columns and asks a function for the content of each cell, so a new feature or
 * plan is added in the data and not here. The header is a separate component because
 * MembershipPage pins it as a direct child of its scroll view. It lines up with the rows only
 * because both use the same column order and cell styles.
 */
import { StyleSheet, View } from 'react-native'
import { useIsNarrow } from '../../components/ui/hooks/useIsNarrow.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppText, type AppTextProps } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { PlanBadge } from '../../components/users/PlanBadge.tsx'
import { MEMBERSHIP_FREE } from '../../domain/users/membership.ts'
import { t, type TextKey } from '../../i18n/t.ts'
import { columns, sections } from './features.ts'

const { COLORS } = materialTheme

/** Names the columns; it stays in sight while the rows scroll by. */
export const ComparisonHeader = () => (
  <View style={styles.header}>
    <View style={[styles.row, styles.line]}>
      <View style={styles.label} />
      <View style={styles.cells}>
        {columns.map(({ plan, title }) => (
          <View key={plan} style={styles.cell}>
            <ColumnText bold center size={11}>
              {t(title)}
            </ColumnText>
            <PlanBadge aria-hidden plan={plan} size={17} />
          </View>
        ))}
      </View>
    </View>
  </View>
)

/** What the plans have in common, and what not. */
export const ComparisonTable = () => (
  <View role="table" aria-label={t('screen:membership:Membership')} style={styles.table}>
    <Row label="screen:membership:ExclusiveFlatRate">
      {({ plan, flatRate }) => (
        <ColumnText size={12} muted={plan === MEMBERSHIP_FREE}>
          {flatRate}
        </ColumnText>
      )}
    </Row>
    {sections.map(({ title, rows }) => (
      <View key={title} role="rowgroup">
        <View role="row">
          <AppText p bold role="rowheader" style={styles.section}>
            {t(title)}
          </AppText>
        </View>
        {rows.map(({ label, plans }) => (
          <Row key={label} label={label}>
            {({ plan }) => plans.includes(plan) && <Included plan={plan} />}
          </Row>
        ))}
      </View>
    ))}
  </View>
)

/** Four stand beside each other, however little room there is. */
const ColumnText = ({ size, ...rest }: AppTextProps) => <AppText {...rest} size={useIsNarrow() ? 9 : size} />

interface RowProps {
  label: TextKey
  /**
   * Called once for each column. It may return false, as for a feature that a plan lacks; the cell
   * is drawn all the same and holds its place, so later columns do not move to the left.
   */
  children: (column: (typeof columns)[number]) => React.ReactNode
}

/**
 * The wrapping cell carries the role and the width, so callers supply only what goes inside. Being
 * declared below the table is no obstacle, as the table reads it when it renders, after the module
 * has loaded.
 */
const Row = ({ label, children }: RowProps) => (
  <View role="row" style={[styles.row, styles.line]}>
    <AppText size={13} role="rowheader" style={styles.label}>
      {t(label)}
    </AppText>
    <View style={styles.cells}>
      {columns.map(column => (
        <View key={column.plan} role="cell" style={styles.cell}>
          {children(column)}
        </View>
      ))}
    </View>
  </View>
)

/**
 * The free plan gets a muted tick with a spoken label, the others their own badge. It is rendered
 * only where the plan has the feature.
 */
const Included = ({ plan }: { plan: string }) =>
  plan === MEMBERSHIP_FREE ? (
    <Icon
      family="Feather"
      name="check"
      size={17}
      color={COLORS.MUTED}
      aria-label={t('screen:membership:FreePlanActive')}
    />
  ) : (
    <PlanBadge plan={plan} size={17} />
  )

/**
 * Four cells of 25% fill the 66% that a row leaves them: in a row 300 wide they share 198, or 49.5
 * each, and at the minimum of 160 they get 40 each. Another column needs a new cell width, or it
 * would not fit. Header and table have the same side padding, without which their columns would
 * drift apart.
 */
const styles = StyleSheet.create({
  header: { paddingTop: BASE / 2, paddingHorizontal: BASE, backgroundColor: COLORS.WHITE },
  table: { paddingHorizontal: BASE },
  // In large type what is compared stands above the columns.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', alignContent: 'center', minHeight: 44 },
  line: { borderBottomWidth: 1, borderBottomColor: COLORS.GREY },
  label: { flexGrow: 1, flexShrink: 1, flexBasis: 80, paddingVertical: BASE / 2, paddingRight: BASE / 2 },
  cells: { width: '66%', minWidth: 160, flexDirection: 'row' },
  cell: { width: '25%', minHeight: 17, alignItems: 'center', justifyContent: 'center' },
  section: { paddingTop: 1.5 * BASE, paddingBottom: BASE / 2 },
})
