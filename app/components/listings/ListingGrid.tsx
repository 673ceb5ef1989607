import { FlashList, type FlashListProps, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list'
import { useMemo } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import type { Ids } from '../../store/paging.ts'
import { useListKey } from '../ui/lists/useListKey.ts'
import { isInColumn } from './cardSizes.ts'
import { ListingTile, type ListingTileProps } from './ListingTile.tsx'

type Tile = Omit<ListingTileProps, 'id' | 'onPress'> & {
  /** Just before the page of a listing opens. */
  onPressListing?: (id: string) => void
}
type List = Pick<
  FlashListProps<string>,
  | 'ListHeaderComponent'
  | 'ListFooterComponent'
  | 'ListEmptyComponent'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'contentContainerStyle'
  | 'scrollEventThrottle'
>
interface Props extends Partial<Tile>, List {
  ref?: React.Ref<FlashListRef<string>>
  ids: Ids
}

// Outside of the component: a list draws its rows again when this function changes.
const renderTile = ({ item, extraData }: ListRenderItemInfo<string>) => {
  const { onPressListing, ...tile } = extraData as Tile
  return (
    <View style={isInColumn(tile.layout) ? undefined : styles.large}>
      <ListingTile {...tile} id={item} onPress={onPressListing && (() => onPressListing(item))} />
    </View>
  )
}

/** When a card only changes its place, the list draws the cell around it again, but not the card. */
const Cell = ({ index, style, ...rest }: ViewProps & { index: number }) => (
  <View {...rest} style={[style, index % 2 ? styles.right : undefined]} />
)

/** Listings in two columns, however many; large ones stand below each other. What is handed to the cards must stay the same from draw to draw. */
export const ListingGrid = ({ ref, ids, layout = 'column', params, heart, Sale, onPressListing, ...list }: Props) => {
  const { key, onLoad } = useListKey(ids)
  const hasColumns = isInColumn(layout)
  const tile = useMemo(
    () => ({ layout, params, heart, Sale, onPressListing }),
    [Sale, heart, layout, onPressListing, params],
  )
  return (
    <FlashList
      ref={ref}
      key={key}
      onLoad={onLoad}
      data={ids}
      extraData={tile}
      numColumns={hasColumns ? 2 : 1}
      CellRendererComponent={hasColumns ? Cell : undefined}
      keyExtractor={id => id}
      renderItem={renderTile}
      showsVerticalScrollIndicator={false}
      {...list}
    />
  )
}

const styles = StyleSheet.create({
  right: { alignItems: 'flex-end' },
  large: { alignItems: 'center' },
})
