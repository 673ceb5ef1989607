import { onDemand } from '../../components/onDemand.tsx'
import { ConnectionScreen } from '../../screens/SignInPrompts/ConnectionScreen.tsx'
import type { bookingRoutes } from '../routes.ts'
import type { Table } from '../table.ts'

export const bookingTable: Table<typeof bookingRoutes> = {
  Booking: {
    screen: onDemand(
      async () => (await import('../../screens/Booking/BookingScreenContainer.tsx')).BookingScreenContainer,
    ),
    signedOut: ConnectionScreen,
  },
}
