import type { Data } from '../domain/records.ts'
import { action } from './actions.ts'
import type { Ids, Page, Paging } from './paging.ts'
import { failure, idle, reducer, type Operation, type Result } from './reducer.ts'

export const fetchMyBookings = action(
  'MY_BOOKINGS_REQUESTED',
  (payload: { isNewSearch?: boolean; isFetchingMore?: boolean; as?: string; filters?: Data } = {}) => ({ payload }),
)
export const myBookingsLoaded = action('MY_BOOKINGS_SUCCESS', (page: Page & { readonly bookingsToView: Ids }) => page)
export const myBookingsFailed = failure('MY_BOOKINGS_ERROR')
export const exportMyBookings = action(
  'EXPORT_BOOKINGS_REQUESTED',
  (payload: { readyToShipOnly?: boolean; date?: unknown; rangeLabel?: string } = {}) => ({ payload }),
)
export const bookingsExported = action('EXPORT_BOOKINGS_SUCCESS')
export const exportFailed = failure('EXPORT_BOOKINGS_ERROR')
export const resetExports = action('EXPORT_BOOKINGS_RESET')

export interface MyBookingsState extends Operation, Paging {
  readonly bookingsToView: Ids
  readonly isLoadingExport: boolean
  readonly exportResult: Result
}

const initial: MyBookingsState = { ...idle, bookingsToView: [], isLoadingExport: false, exportResult: null }

export const myBookingsScreen = reducer(initial, ({ on, operation }) => [
  operation({
    request: fetchMyBookings,
    success: myBookingsLoaded,
    failure: myBookingsFailed,
    pages: ['bookingsToView'],
  }),
  // Purchases must not stand under the heading of sales while these load.
  on(fetchMyBookings, (now, { payload }) => ({ bookingsToView: payload.isNewSearch ? [] : now.bookingsToView })),
  operation({
    request: exportMyBookings,
    success: bookingsExported,
    failure: exportFailed,
    names: ['isLoadingExport', 'error', 'exportResult'],
  }),
  on(resetExports, () => ({ isLoadingExport: false, error: null, exportResult: null })),
])
