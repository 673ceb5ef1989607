import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { SectionTitle } from '../../components/ui/text/SectionTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'

interface Props<Item> {
  title: string
  items: readonly Item[]
  onPress: (item: Item) => void
  /** What stands on a tile of this size. */
  children: (item: Item, size: number) => React.ReactNode
}

/** Three tiles in a row. */
export const TileGrid = <Item extends { readonly name: string }>({ title, items, onPress, children }: Props<Item>) => {
  const size = (useWindowDimensions().width - 2 * BASE - 2 * gap) / 3
  return (
    <View style={styles.section}>
      <SectionTitle>{title}</SectionTitle>
      <View style={styles.grid}>
        {items.map(item => (
          <Tap key={item.name} role="link" aria-label={item.name} style={{ width: size }} onPress={() => onPress(item)}>
            {children(item, size)}
          </Tap>
        ))}
      </View>
    </View>
  )
}

const gap = BASE / 2
const styles = StyleSheet.create({
  section: { paddingHorizontal: BASE, gap: BASE / 2 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap },
})
