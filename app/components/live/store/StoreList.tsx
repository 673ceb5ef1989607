import { FlashList, type FlashListProps } from '@shopify/flash-list'
import { createContext, use, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ListState } from '../../../store/listState.ts'
import { useBottomRoom } from '../../ui/hooks/useBottomRoom.ts'
import { useStill } from '../../ui/hooks/useStill.ts'
import { Cell } from '../../ui/lists/Cell.tsx'
import { ListStates } from '../../ui/lists/ListStates.tsx'
import { useListKey } from '../../ui/lists/useListKey.ts'
import { Skeleton } from '../../ui/Skeleton.tsx'
import { BASE } from '../../ui/theme.ts'

interface Props extends Pick<FlashListProps<string>, 'renderItem' | 'extraData'> {
  /** The ids of its plants; what is drawn for them must stay the same from draw to draw. */
  rows: readonly string[]
  state: ListState
  reload: () => void
  /** Rows of another page begin at their top. */
  page?: string
  /** Scrolls away with the rows. */
  header?: React.ReactNode
  /** In place of the rows where there are none. */
  empty?: React.ReactElement
  /** Kept free below them. */
  bottom?: number
}

const IsStill = createContext(true)

/** A plant that is sold or pinned moves the rows below it, and nobody wants to pin or buy their neighbour. */
const StillCell = ({ style, ...cell }: React.ComponentProps<typeof Cell>) => (
  <Cell {...cell} style={[style, !use(IsStill) && styles.moving]} />
)

/** The plants of a show, for whoever buys them or sells them. */
export const StoreList = ({ rows, state, reload, page = '', header, empty, bottom, ...list }: Props) => {
  const { key, onLoad } = useListKey(rows, !!header)
  const room = useBottomRoom(bottom)
  const [height, setHeight] = useState(0)
  const isStill = useStill(`${height} ${rows.join()}`)
  return (
    <IsStill value={isStill}>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.list}>
        <ListStates
          state={state}
          header={header}
          empty={empty}
          SkeletonRow={SkeletonRow}
          skeletonRows={5}
          reload={reload}
        >
          {around => (
            <FlashList
              {...around}
              {...list}
              key={`${page} ${key}`}
              onLoad={onLoad}
              data={rows}
              keyExtractor={id => id}
              CellRendererComponent={StillCell}
              bounces={false}
              // A new plant comes below the header, which stays where it is.
              maintainVisibleContentPosition={{ disabled: !!header }}
              contentContainerStyle={{ flexGrow: 1, ...room }}
            />
          )}
        </ListStates>
      </View>
    </IsStill>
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
