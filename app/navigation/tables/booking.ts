import { ConnectionScreen } from '../../screens/SignInPrompts/ConnectionScreen.tsx'
import type { BookingStackParams } from '../routes.ts'
import type { Table } from '../table.ts'

export const bookingTable: Table<BookingStackParams> = {
  Booking: { planned: 'Order', signedOut: ConnectionScreen },
}
