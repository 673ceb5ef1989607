/*
 * Pairs the booking route with what stands in for it when signed out, and exports the order lists
 * as a bare screen, without a row; both load by dynamic import.
 */
import { onDemand } from '../../components/ui/page/onDemand.tsx'
import type { bookingRoutes } from '../routes.ts'
import type { Table } from '../table.ts'
import { SignInFirst } from './signInFirst.ts'

export const bookingTable: Table<typeof bookingRoutes> = {
  Booking: {
    screen: onDemand(
      async () => (await import('../../screens/Booking/BookingScreenContainer.tsx')).BookingScreenContainer,
    ),
    signedOut: SignInFirst,
  },
}

export const OrderLists = onDemand(
  async () => (await import('../../screens/MyBookings/MyBookingsScreen.tsx')).MyBookingsScreen,
)
