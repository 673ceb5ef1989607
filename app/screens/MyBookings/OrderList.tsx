/*
 * Fits the general order rows to this screen by giving them its selectors, fetch action, card,
 * placeholder and empty state. The role decides which list and ids are read from the store. The
 * ids are compared one by one, so a new array with the same ids does not cause a render.
 */
import { shallowEqual } from 'react-redux'
import { OrderRows } from '../../components/orders/OrderRows.tsx'
import { useSelector } from '../../store/hooks.ts'
import { fetchMyBookings, selectOrderList, selectShownOrders } from '../../store/orders/myBookings.ts'
import { selectBookingsBadge } from '../../store/users/currentUserSelectors.ts'
import { BookingCard } from './BookingCard.tsx'
import { BookingCardSkeleton } from './BookingCardSkeleton.tsx'
import { NoOrders } from './NoOrders.tsx'

type Props = Pick<React.ComponentProps<typeof OrderRows>, 'role' | 'header' | 'coveredHeight' | 'onScroll'>

/** What the person bought, or sold. */
export const OrderList = (props: Props) => (
  <OrderRows
    {...props}
    list={useSelector(selectOrderList(props.role))}
    ids={useSelector(selectShownOrders(props.role), shallowEqual)}
    fetchPage={fetchMyBookings}
    selectBadge={selectBookingsBadge}
    Row={BookingCard}
    SkeletonRow={BookingCardSkeleton}
    skeletonRows={5}
    empty={<NoOrders role={props.role} />}
  />
)
