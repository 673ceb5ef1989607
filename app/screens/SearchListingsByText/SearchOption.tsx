import { StyleSheet, View } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

interface Props {
  icon: React.ReactNode
  text: string
  onPress: () => void
  /** At the right: a button of its own. */
  children?: React.ReactNode
}

/** A search that is opened with one tap. */
export const SearchOption = ({ icon, text, onPress, children }: Props) => (
  <View style={styles.row}>
    <Tap role="link" style={styles.search} onPress={onPress}>
      <View style={styles.icon}>{icon}</View>
      <AppText p numberOfLines={2} style={styles.text}>
        {text}
      </AppText>
    </Tap>
    {children}
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    marginHorizontal: BASE,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: materialTheme.COLORS.BORDER_COLOR,
  },
  search: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 130,
    minHeight: 52,
    paddingVertical: BASE / 4,
    gap: BASE * 0.75,
    flexDirection: 'row',
    alignItems: 'center',
  },
  icon: { width: 20, alignItems: 'center' },
  // Else one very long word would be wider than the row.
  text: { flex: 1, minWidth: 0 },
})
