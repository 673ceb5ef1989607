import { FlashList, type FlashListProps } from '@shopify/flash-list'
import { useCallback, useState } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import { ListStates } from '../../components/ListStates.tsx'
import { BASE } from '../../components/theme.ts'
import { useFresh } from '../../components/useFresh.ts'
import { useListKey } from '../../components/useListKey.ts'
import { useNews } from '../../components/useNews.ts'
import type { TxRole } from '../../domain/orderProcess.ts'
import { selectBookingsBadge } from '../../store/currentUserSelectors.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { steadyListStateOf } from '../../store/listState.ts'
import { fetchMyBookings, selectOrderList, selectShownOrders } from '../../store/myBookings.ts'
import { BookingCard } from './BookingCard.tsx'
import { BookingCardSkeleton } from './BookingCardSkeleton.tsx'
import { NoOrders } from './NoOrders.tsx'

interface Props extends Pick<FlashListProps<string>, 'onScroll'> {
  /** Missing until it is known whether the person sells. */
  role?: TxRole
  header: React.ReactElement
  /** How much of the list's top lies under something. */
  coveredHeight?: number
}

const aboutAMinute = 60_000

/** What the person bought, or sold. */
export const OrderList = ({ role, header, coveredHeight, onScroll }: Props) => {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const list = useSelector(selectOrderList(role))
  const ids = useSelector(selectShownOrders(role), shallowEqual)
  const { key, onLoad } = useListKey(ids)
  const [isAtTop, setIsAtTop] = useState(true)

  const refresh = useCallback(
    (isRefreshing = false) => {
      // A further page that is on its way comes first.
      const isBusy = selectOrderList(role)(getState()).isLoading
      if (role && (isRefreshing || !isBusy)) dispatch(fetchMyBookings(role, { isNewSearch: true, isRefreshing }))
    },
    [dispatch, getState, role],
  )
  const read = useCallback(() => refresh(), [refresh])
  useFresh(read, { every: aboutAMinute, hasFailed: list.error !== null })
  useNews(selectBookingsBadge, read)

  return (
    <ListStates
      state={steadyListStateOf(list, ids.length)}
      header={header}
      SkeletonRow={BookingCardSkeleton}
      skeletonRows={5}
      empty={<NoOrders role={role} />}
      reload={read}
      loadMore={() => role && dispatch(fetchMyBookings(role))}
    >
      {around => (
        <FlashList
          key={key}
          onLoad={onLoad}
          data={ids}
          extraData={role}
          keyExtractor={id => id}
          renderItem={renderCard}
          onScroll={event => {
            setIsAtTop(event.nativeEvent.contentOffset.y < BASE)
            onScroll?.(event)
          }}
          // What is new comes in at the top: whoever looks there sees it, and nobody else is moved by it.
          maintainVisibleContentPosition={{ disabled: isAtTop }}
          refreshing={list.isLoading && Boolean(list.request?.isRefreshing)}
          progressViewOffset={coveredHeight}
          onRefresh={() => refresh(true)}
          {...around}
        />
      )}
    </ListStates>
  )
}

const renderCard = ({ item, extraData }: { item: string; extraData?: TxRole }) =>
  extraData ? <BookingCard id={item} role={extraData} /> : null
