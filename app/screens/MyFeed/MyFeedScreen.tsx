import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useCallback, useMemo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { ListStates } from '../../components/ui/lists/ListStates.tsx'
import { useListKey } from '../../components/ui/lists/useListKey.ts'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { FailureOfList } from '../../components/ui/page/FailureBar.tsx'
import { UnseenTitle } from '../../components/ui/text/UnseenTitle.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { useWebSheet } from '../../components/ui/web/useWebSheet.tsx'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { now } from '../../device/clock'
import { takesRow } from '../../domain/discovery/feedGrid.ts'
import { t } from '../../i18n/t.ts'
import type { ListState } from '../../store/listState.ts'
import { cellGap } from './cellSizes.ts'
import { type FeedCell, renderCell } from './FeedCell.tsx'
import { FeedHeader } from './FeedHeader.tsx'
import { FeedSkeletonRow } from './FeedSkeletonRow.tsx'
import { FeedTop } from './FeedTop.tsx'
import { UnsavedGenera } from './UnsavedGenera.tsx'

const { COLORS } = materialTheme

/** From seeing something to touching it. */
const moment = 400

interface Props {
  list: React.Ref<FlashListRef<FeedCell>>
  /** Whether it is known whose feed this is. */
  hasRecord: boolean
  state: ListState
  cells: readonly FeedCell[]
  /** Another one for each list that takes the place of the last. */
  listNumber: number
  openListing: (id: string) => void
  begin: () => void
  /** The same, and whatever else the page shows is read again. */
  startAgain: () => void
  isRefreshing: boolean
  refresh: () => void
  loadMore: () => void
}

/** Plants chosen for the person, two beside each other, with cards of the editors among them. */
export const MyFeedScreen = (props: Props) => {
  const { list, hasRecord, state, cells, listNumber, openListing, begin, startAgain, isRefreshing, refresh, loadMore } =
    props
  const { openPage, webSheet } = useWebSheet()
  const movedAt = useRef(0)
  const top = useMemo(() => <FeedTop openPage={openPage} onResize={() => (movedAt.current = now())} />, [openPage])
  const actions = useMemo(() => {
    // A tap on plants that have just moved was meant for what stood there before.
    const open = (id: string) => Math.abs(now() - movedAt.current) > moment && openListing(id)
    return { openListing: open, openPage }
  }, [openListing, openPage])
  // One cell is as good as another: made anew, the list would also load again what stands above them.
  const { key, onLoad } = useListKey(useMemo(() => cells.map(() => null), [cells]))
  // The list follows what it showed first to its new place. In a new order that would lead away from the top.
  const keyOf = useCallback(
    (cell: FeedCell) => `${listNumber} ${typeof cell === 'string' ? cell : cell.key}`,
    [listNumber],
  )
  return (
    <View style={styles.screen}>
      <UnseenTitle>{t('screen:tabs:MyFeedTab')}</UnseenTitle>
      <FeedHeader logoClickHandler={startAgain} />
      <UnsavedGenera />
      {!hasRecord && <NoRecordYet loading={null} Failed={FailureOfList} />}
      <ListStates
        state={state}
        header={top}
        isHeaderLong
        SkeletonRow={FeedSkeletonRow}
        empty={<EmptyState title={t('screen:listing:NoResults')} />}
        reload={begin}
        loadMore={loadMore}
      >
        {around => (
          <FlashList
            ref={list}
            key={key}
            onLoad={onLoad}
            data={cells}
            extraData={actions}
            numColumns={2}
            keyExtractor={keyOf}
            getItemType={kindOf}
            overrideItemLayout={setSpan}
            renderItem={renderCell}
            {...around}
            ListHeaderComponentStyle={styles.top}
            showsVerticalScrollIndicator={false}
            refreshing={isRefreshing}
            progressViewOffset={50}
            onRefresh={refresh}
            onEndReachedThreshold={2}
            style={styles.list}
          />
        )}
      </ListStates>
      {webSheet}
    </View>
  )
}

const kindOf = (cell: FeedCell) => (typeof cell === 'string' ? 'listing' : cell.card ? 'card' : 'heading')
const setSpan = (layout: { span?: number }, cell: FeedCell) => {
  layout.span = takesRow(cell) ? 2 : 1
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: COLORS.WHITE },
  // The cells stand in the middle of their columns: so the outer ones reach to the edges, with one gap between them.
  list: { marginHorizontal: -cellGap / 2 },
  top: { paddingHorizontal: cellGap / 2 },
})
