import { connect } from '../channel.ts'
import { createReception } from './reception.ts'

/** What takes time on this side begins while the token is still asked for, and before anybody is known to send. */
export function getReady() {
  const client = connect()
  const reception = createReception()
  return {
    client,
    reception,
    /** Nobody has joined after all. */
    end() {
      reception.end()
      void client.disconnect()
    },
  }
}
export type Readiness = ReturnType<typeof getReady>
