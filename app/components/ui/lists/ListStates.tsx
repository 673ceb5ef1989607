import type { FlashListProps } from '@shopify/flash-list'
import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { scrollPace } from '../../../device/platform'
import { t } from '../../../i18n/t.ts'
import type { ListState } from '../../../store/listState.ts'
import { Announcement } from '../Announcement.tsx'
import { useKeepTrying } from '../hooks/useKeepTrying.ts'
import { EmptyState } from '../page/EmptyState.tsx'
import { FailureOfList } from '../page/FailureBar.tsx'
import { LoadFailed } from '../page/LoadFailed.tsx'
import { ListFooter } from './ListFooter.tsx'

interface AroundRows extends Pick<
  FlashListProps<unknown>,
  'ListHeaderComponent' | 'ListFooterComponent' | 'contentContainerStyle' | 'onEndReached' | 'scrollEventThrottle'
> {
  readonly ListEmptyComponent: React.ReactElement | null
}

interface Props {
  state: ListState
  /** Stands above the rows, and above what takes their place. */
  header?: React.ReactNode
  /** What stands above the rows fills the window: nobody would see there that they did not come. */
  isHeaderLong?: boolean
  /** Placeholders for one row, in the shape that rows have. */
  SkeletonRow: React.ComponentType
  /** How many of these fill the screen. */
  skeletonRows?: number
  /** In place of the rows where there are none. */
  empty?: React.ReactElement
  /** Asks for the first page. */
  reload: () => void
  /** Asks for the next page; a list that comes whole has none. */
  loadMore?: () => void
  /** Draws the list: what it is given are properties of any `FlashList` and of `ListingGrid`. */
  children: (around: AroundRows) => React.ReactElement
}

/**
 * Draws around a list what `listStateOf` says of it: placeholders, another try, the end; and says it aloud. What did not
 * come is asked for again.
 */
export const ListStates = (props: Props) => {
  const { state, header, isHeaderLong, SkeletonRow, skeletonRows = 3, empty = <NothingFound /> } = props
  const { reload, loadMore, children } = props
  const isFailureOver =
    state.shows === 'failed' ? isHeaderLong : state.shows === 'rowsFromBefore' && state.replacement === 'failed'
  const end = 'end' in state ? state.end : undefined
  useKeepTrying(state.error ?? null, (end === 'failed' && loadMore) || reload)
  useGoOn(state.shows === 'rows' ? state.end : undefined, loadMore)
  const skeletons = (rows: number) => (
    <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.rows}>
      {Array.from({ length: rows }, (_, place) => (
        <SkeletonRow key={place} />
      ))}
    </View>
  )
  const insteadOfRows = {
    waiting: skeletons(skeletonRows),
    failed: isHeaderLong ? null : <LoadFailed tryAgain={reload} />,
    empty,
    rows: null,
    rowsFromBefore: null,
  }[state.shows]

  return (
    <>
      <Announcement text={isFailureOver ? undefined : spoken(state)} />
      {isFailureOver && <FailureOfList tryAgain={reload} />}
      {children({
        ListHeaderComponent: <>{header}</>,
        ListEmptyComponent: insteadOfRows,
        ListFooterComponent: insteadOfRows ? null : (
          <ListFooter loading={end === 'loading' && skeletons(1)} tryAgain={end === 'failed' ? loadMore : undefined} />
        ),
        contentContainerStyle: styles.content,
        scrollEventThrottle: scrollPace,
        onEndReached: () => {
          if (end === 'more') loadMore?.()
        },
      })}
    </>
  )
}

/**
 * Rows that are read anew end the failure of the page below them. The list has told before that somebody waits for that
 * page, and does not tell again.
 */
function useGoOn(end: 'more' | 'end' | 'loading' | 'failed' | undefined, loadMore?: () => void) {
  const isLacking = useRef(false)
  const goOn = useEffectEvent(() => loadMore?.())
  useEffect(() => {
    if (!end) return
    if (end === 'more' && isLacking.current) goOn()
    isLacking.current = end === 'failed'
  }, [end])
}

const NothingFound = () => <EmptyState title={t('screen:form:NothingFound')} />

/** What else happens says itself, or shows in the rows. */
function spoken(state: ListState) {
  if (state.shows === 'empty') return t('screen:form:NothingFound')
  const latest = state.shows === 'rows' ? state.end : state.shows
  if (latest === 'waiting' || latest === 'loading') return t('screen:listing:Loading')
  return latest === 'failed' ? t('screen:form:Error') : undefined
}

const styles = StyleSheet.create({
  // What stands in place of the rows is in the middle of the room that is left.
  content: { flexGrow: 1 },
  rows: { width: '100%' },
})
