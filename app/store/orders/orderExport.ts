import type { ExportWish } from '../../domain/orders/exportRanges.ts'
import { action } from '../actions.ts'
import { failure, idle, reducer } from '../reducer.ts'

/** Has a list of the person's sales sent to them by mail. */
export const exportMyBookings = action('EXPORT_BOOKINGS_REQUESTED', (payload: ExportWish) => ({ payload }))
export const bookingsExported = action('EXPORT_BOOKINGS_SUCCESS')
export const exportFailed = failure('EXPORT_BOOKINGS_ERROR')
export const resetExports = action('EXPORT_BOOKINGS_RESET')

export const orderExport = reducer(idle, ({ operation, reset }) => [
  operation({ request: exportMyBookings, success: bookingsExported, failure: exportFailed }),
  reset(resetExports, () => idle),
])
