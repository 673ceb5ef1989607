import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list'
import { StyleSheet } from 'react-native'
import { Cell } from '../../components/ui/lists/Cell.tsx'
import { ringRoom } from '../../components/ui/lists/ringRoom.ts'
import { useListKey } from '../../components/ui/lists/useListKey.ts'
import { useNewsAtStart } from '../../components/ui/lists/useNewsAtStart.ts'
import { BASE } from '../../components/ui/theme.ts'
import { MorePlants } from './MorePlants.tsx'
import { MyListingCard } from './MyListingCard.tsx'
import { Half } from './places.tsx'

interface Props extends Partial<React.ComponentProps<typeof MorePlants>> {
  ids: readonly string[]
  areDrafts?: boolean
}

/** One's own plants to leaf through, however many. */
export const PlantStrip = ({ ids, areDrafts = false, end = 'end', loadMore }: Props) => {
  const { key, onLoad } = useListKey(ids)
  const news = useNewsAtStart()
  return (
    <FlashList
      horizontal
      key={key}
      onLoad={onLoad}
      data={ids}
      extraData={areDrafts && ids}
      keyExtractor={id => id}
      renderItem={renderCard}
      CellRendererComponent={Cell}
      {...news}
      showsHorizontalScrollIndicator={false}
      style={ringRoom.row}
      contentContainerStyle={styles.row}
      ListFooterComponent={<MorePlants end={end} loadMore={loadMore} />}
      ListFooterComponentStyle={styles.end}
    />
  )
}

/** Drafts without a name have a number, the oldest the first. */
const renderCard = ({ item, index, extraData: drafts }: ListRenderItemInfo<string>) => (
  <Half>
    <MyListingCard id={item} draftNumber={drafts ? (drafts as Props['ids']).length - index : undefined} />
  </Half>
)

const styles = StyleSheet.create({
  row: { ...ringRoom.content, paddingLeft: BASE },
  // The list is as high as what it does not draw itself, else as its highest plant.
  end: { height: 0 },
})
