/*
 * Frames a choice with its title above and the words of the way back beside it. The whole block is
 * one Tap, so a press on the title, the children or the action runs the same onPress.
 */
import { StyleSheet, View } from 'react-native'
import { useIsNarrow } from '../ui/hooks/useIsNarrow.ts'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  title: string
  /** What a press leads to. */
  action: string
  onPress: () => void
  children: React.ReactNode
}

/** What was chosen in an earlier step, and the way back there. */
export const SummaryBlock = ({ title, action, onPress, children }: Props) => (
  <Tap style={styles.block} onPress={onPress}>
    <AppText bold size={16} color={COLORS.PRIMARY}>
      {title}
    </AppText>
    <View style={styles.row}>
      <View style={styles.chosen}>{children}</View>
      <AppText bold size={10} color={COLORS.INFO} style={[styles.action, useIsNarrow() && styles.below]}>
        {action}
      </AppText>
    </View>
  </Tap>
)

/**
 * The choice starts from a width of 110 and grows into what is left. If the action does not fit
 * beside it, it wraps to a line of its own, still at the right; below then lifts its limit of 40%.
 */
const styles = StyleSheet.create({
  block: {
    padding: BASE,
    gap: BASE / 4,
    borderRadius: 8,
    backgroundColor: COLORS.WHITE,
    boxShadow: `0 1px 4px ${COLORS.SHADOW}`,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', alignItems: 'flex-end', gap: BASE / 2 },
  chosen: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
  action: { maxWidth: '40%', textAlign: 'right', textDecorationLine: 'underline' },
  below: { maxWidth: '100%' },
})
