import type { Creator } from '../actions.ts'
import { reducer } from '../reducer.ts'

interface Sent {
  readonly listingId: string
}

/** What was sent and not taken yet, by plant: a form that opens anew, as after a lost session, begins with it. */
export const unconfirmed = <S extends Sent>(
  send: Creator<string, never[], { readonly payload: S }>,
  taken: Creator<string, never[], { readonly request: { readonly payload: S } }>,
) =>
  reducer<Readonly<Record<string, S | undefined>>>({}, ({ on }) => [
    on(send, (_, { payload }) => ({ [payload.listingId]: payload })),
    on(taken, (_, { request }) => ({ [request.payload.listingId]: undefined })),
  ])
