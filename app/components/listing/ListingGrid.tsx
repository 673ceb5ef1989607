import { FlashList, type FlashListProps, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list'
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Ids } from '../../store/paging.ts'
import { useListKey } from '../useListKey.ts'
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
>
interface Props extends Partial<Tile>, List {
  ref?: React.Ref<FlashListRef<string>>
  ids: Ids
}

// Outside of the component: a list draws its rows again when this function changes.
const renderTile = ({ item, index, extraData }: ListRenderItemInfo<string>) => {
  const { onPressListing, ...tile } = extraData as Tile
  return (
    <View style={index % 2 ? styles.right : undefined}>
      <ListingTile {...tile} id={item} onPress={onPressListing && (() => onPressListing(item))} />
    </View>
  )
}

/** Listings in two columns, however many. What is handed to the cards must stay the same from draw to draw. */
export const ListingGrid = ({ ref, ids, layout = 'column', params, heart, onPressListing, ...list }: Props) => {
  const { key, onLoad } = useListKey(ids)
  const tile = useMemo(() => ({ layout, params, heart, onPressListing }), [heart, layout, onPressListing, params])
  return (
    <FlashList
      ref={ref}
      key={key}
      onLoad={onLoad}
      data={ids}
      extraData={tile}
      numColumns={2}
      keyExtractor={id => id}
      renderItem={renderTile}
      showsVerticalScrollIndicator={false}
      {...list}
    />
  )
}

const styles = StyleSheet.create({ right: { alignItems: 'flex-end' } })
