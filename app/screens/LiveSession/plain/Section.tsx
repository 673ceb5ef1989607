/*
 * Gives the plain sections their common look: a titled region, a row that wraps and a small
 * button. The title is also the region's aria-label, so a section can be found by its name.
 */
import { StyleSheet, View } from 'react-native'
import { Button, type ButtonProps } from '../../../components/ui/Button.tsx'
import { SectionTitle } from '../../../components/ui/text/SectionTitle.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'

/** One subject of the show, with its controls. */
export const Section = ({ title, children }: { title: string; children: React.ReactNode }) => (
  <View role="region" aria-label={title} style={styles.section}>
    <SectionTitle>{title}</SectionTitle>
    {children}
  </View>
)

export const Row = ({ children }: { children: React.ReactNode }) => <View style={styles.row}>{children}</View>

/**
 * The given props come last and so win over these defaults; a containerStyle passed in replaces
 * the one here and is not merged with it.
 */
export const Control = (props: ButtonProps) => (
  <Button secondary height={44} fontSize={14} containerStyle={styles.control} {...props} />
)

const styles = StyleSheet.create({
  section: {
    gap: BASE / 2,
    paddingVertical: BASE,
    borderBottomWidth: 1,
    borderBottomColor: materialTheme.COLORS.BORDER_COLOR,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: BASE / 2 },
  control: { width: 'auto' },
})
