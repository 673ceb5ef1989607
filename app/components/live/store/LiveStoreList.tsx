import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useBottomRoom } from '../../ui/hooks/useBottomRoom.ts'
import { useStill } from '../../ui/hooks/useStill.ts'
import { Cell } from '../../ui/lists/Cell.tsx'
import { ListStates } from '../../ui/lists/ListStates.tsx'
import { useListKey } from '../../ui/lists/useListKey.ts'
import { Skeleton } from '../../ui/Skeleton.tsx'
import { BASE } from '../../ui/theme.ts'
import { type StoreAction, StoreRow } from './StoreRow.tsx'
import type { StoreTabs } from './storeTabs.ts'
import { useStore } from './useStore.ts'

interface Props {
  liveId: string
  tabs: StoreTabs
  /** Beside each plant; it must stay the same from draw to draw. */
  Action?: StoreAction
}

// Outside of the component: a list draws its rows again when this function changes.
const renderRow = ({ item, extraData }: ListRenderItemInfo<string>) => (
  <StoreRow listingId={item} Action={extraData as StoreAction | undefined} />
)

/** What a show sells or has sold. */
export const LiveStoreList = ({ liveId, tabs, Action }: Props) => {
  const { plants, state, reload } = useStore(liveId, tabs)
  const { key, onLoad } = useListKey(plants)
  const room = useBottomRoom()
  const [height, setHeight] = useState(0)
  // A plant that is sold or pinned moves the rows below it, and nobody wants to pin or buy their neighbour.
  const isStill = useStill(`${height} ${plants.join()}`)
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.list, !isStill && styles.moving]}
    >
      <ListStates state={state} SkeletonRow={SkeletonRow} skeletonRows={5} reload={reload}>
        {around => (
          <FlashList
            {...around}
            // Rows of another tab begin at its top.
            key={`${tabs.currentTab} ${tabs.currentSubTab} ${key}`}
            onLoad={onLoad}
            data={plants}
            extraData={Action}
            keyExtractor={id => id}
            renderItem={renderRow}
            CellRendererComponent={Cell}
            bounces={false}
            contentContainerStyle={{ flexGrow: 1, ...room }}
          />
        )}
      </ListStates>
    </View>
  )
}

const SkeletonRow = () => (
  <View style={styles.row}>
    <Skeleton width={60} height={60} radius={9} />
    <View style={styles.words}>
      <Skeleton width="70%" height={15} />
      <Skeleton width="40%" height={14} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  list: { flex: 1 },
  moving: { pointerEvents: 'none' },
  row: { height: 76, flexDirection: 'row', alignItems: 'center', gap: BASE / 2, paddingHorizontal: BASE },
  words: { flex: 1, gap: BASE / 2 },
})
