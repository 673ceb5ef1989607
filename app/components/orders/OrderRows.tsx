import { FlashList, type FlashListProps } from '@shopify/flash-list'
import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import type { Made } from '../../store/actions.ts'
import { steadyListStateOf } from '../../store/listState.ts'
import type { PageRequest, Paging } from '../../store/paging.ts'
import type { Operation } from '../../store/reducer.ts'
import type { RootState } from '../../store/root.ts'
import { useFresh } from '../ui/hooks/useFresh.ts'
import { useNews } from '../ui/hooks/useNews.ts'
import { Cell } from '../ui/lists/Cell.tsx'
import { ListStates } from '../ui/lists/ListStates.tsx'
import { useListKey } from '../ui/lists/useListKey.ts'
import { useNewsAtStart } from '../ui/lists/useNewsAtStart.ts'

interface Props
  extends
    Pick<FlashListProps<string>, 'onScroll'>,
    Pick<React.ComponentProps<typeof ListStates>, 'SkeletonRow' | 'skeletonRows' | 'empty' | 'header'> {
  /** On which side of the orders the person is; missing until it is known whether they sell. */
  role?: TxRole
  list: Operation & Paging
  ids: readonly string[]
  /** The request for a page of them. */
  fetchPage: (as: TxRole, page?: PageRequest) => Made<string, object>
  /** Grows when there is something new in them. */
  selectBadge: (state: RootState) => number | undefined
  Row: React.ComponentType<{ id: string; role: TxRole }>
  /** Whoever comes back within this time finds the rows as they left them. */
  holds?: number
  /** How much of the list's top lies under something. */
  coveredHeight?: number
}

const aboutAMinute = 60_000

/** Orders of one kind, page by page; they stay up to date while somebody looks. */
export const OrderRows = (props: Props) => {
  const { role, list, ids, fetchPage, selectBadge, Row, holds, coveredHeight, onScroll, ...around } = props
  const dispatch = useDispatch()
  const { key, onLoad } = useListKey(ids)
  const news = useNewsAtStart()

  const ask = useCallback(
    (page?: PageRequest) => {
      if (role) dispatch(fetchPage(role, page))
    },
    [dispatch, fetchPage, role],
  )
  // A list draws all its rows again when this function changes.
  const renderRow = useCallback(
    ({ item }: { item: string }) => (role ? <Row id={item} role={role} /> : null),
    [Row, role],
  )
  const read = useCallback(() => ask({ isNewSearch: true }), [ask])
  useFresh(read, { every: aboutAMinute, holds, hasFailed: list.error !== null })
  useNews(selectBadge, read)

  return (
    <ListStates {...around} state={steadyListStateOf(list, ids.length)} reload={read} loadMore={() => ask()}>
      {rows => (
        <FlashList
          key={key}
          onLoad={onLoad}
          data={ids}
          extraData={role}
          keyExtractor={id => id}
          renderItem={renderRow}
          CellRendererComponent={Cell}
          {...news}
          onScroll={event => {
            news.onScroll(event)
            onScroll?.(event)
          }}
          refreshing={list.isLoading && Boolean(list.request?.isRefreshing)}
          progressViewOffset={coveredHeight}
          onRefresh={() => ask({ isNewSearch: true, isRefreshing: true })}
          {...rows}
          // What follows the finger must not wait.
          {...(onScroll && { scrollEventThrottle: 1 })}
        />
      )}
    </ListStates>
  )
}
