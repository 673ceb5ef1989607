import { ConnectionScreen } from '../../screens/SignInPrompts/ConnectionScreen.tsx'
import type { bookingRoutes } from '../routes.ts'
import type { Table } from '../table.ts'

export const bookingTable: Table<typeof bookingRoutes> = {
  Booking: { planned: 'Order', signedOut: ConnectionScreen },
}
