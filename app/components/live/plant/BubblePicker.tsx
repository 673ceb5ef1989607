import { StyleSheet, View } from 'react-native'
import { Tap } from '../../ui/Tap.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'

const { PRIMARY, SECONDARY } = materialTheme.COLORS

export interface PickerItem {
  readonly id: string | number
  readonly label: string
}
export interface BubblePickerProps {
  name: string
  items: readonly PickerItem[]
  selectedValue?: string | number
}
interface Props extends Pick<BubblePickerProps, 'items'> {
  title: string
  isSelected: (id: PickerItem['id']) => boolean
  onSelect: (id: PickerItem['id']) => void
}

/** A few choices that a thumb can hit, in rows of four. */
export const BubblePicker = ({ title, items, isSelected, onSelect }: Props) => (
  <View style={styles.picker}>
    <AppText bold>{title}</AppText>
    <View role="radiogroup" aria-label={title} style={styles.bubbles}>
      {items.map(({ id, label }) => (
        <Tap
          key={id}
          role="radio"
          aria-label={label}
          aria-checked={isSelected(id)}
          style={[styles.bubble, isSelected(id) && styles.selected]}
          onPress={() => onSelect(id)}
        >
          <AppText center semiBold size={13} color={PRIMARY}>
            {label}
          </AppText>
        </Tap>
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  picker: { gap: BASE / 4, paddingBottom: BASE },
  bubbles: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE / 2 },
  bubble: {
    flexGrow: 1,
    flexBasis: '20%',
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 10,
    borderColor: SECONDARY,
    backgroundColor: SECONDARY,
  },
  selected: { borderColor: PRIMARY },
})
