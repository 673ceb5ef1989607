import { StyleSheet, View } from 'react-native'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

export interface PlaceRow {
  readonly id: string
  readonly text: string
  readonly icon?: 'navigate' | 'create-outline'
}

interface Props<Row extends PlaceRow> {
  id: string
  label?: string
  rows: readonly Row[]
  /** The row that the arrow keys have reached. */
  active: number
  onPick: (row: Row) => void
}

/** What only browsers know. The field keeps the focus: its arrow keys lead through the list. */
const listbox: object = { role: 'listbox', onMouseDown: (event: Event) => event.preventDefault() }

/** Suggestions below an address field. */
export const PlaceList = <Row extends PlaceRow>({ id, label, rows, active, onPick }: Props<Row>) => (
  <View id={id} {...listbox} aria-label={label} style={styles.list}>
    {rows.map((row, i) => (
      <Tap
        key={row.id}
        id={`${id}-${i}`}
        role="option"
        tabIndex={-1}
        aria-selected={i === active}
        style={[styles.row, i === active && styles.active]}
        onPress={() => onPick(row)}
      >
        <Icon family="Ionicons" name={row.icon ?? 'location-outline'} size={16} color={COLORS.WHITE} />
        <AppText bold size={12} color={COLORS.WHITE} style={styles.text}>
          {row.text}
        </AppText>
      </Tap>
    ))}
  </View>
)

const styles = StyleSheet.create({
  list: {
    marginTop: -BASE / 2,
    marginBottom: BASE,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: COLORS.PRIMARY_LIGHT,
  },
  row: {
    minHeight: 44,
    paddingVertical: BASE / 2,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 2,
  },
  active: { backgroundColor: COLORS.PRIMARY },
  text: { flexShrink: 1 },
})
