import type { Entities } from '../domain/records/records.ts'

export interface Answer {
  readonly status?: number
  readonly data?: unknown
}

/** How the records of each kind take in what an answer brought; kinds that are not named stay as they are. */
export type Update<T> = {
  readonly [K in keyof Entities & keyof T]?: (now: Entities[K], next: NonNullable<T[K]>) => Entities[K]
}

export type Call = () => Promise<Answer>

/** One request: the call with its arguments, and what becomes of the answer. */
export interface QueryConfig<T> {
  readonly call: Call
  /** It writes the signed-in person's record, whether or not the record is in the answer. */
  readonly changesMyUser?: boolean
  // oxlint-disable-next-line typescript/no-explicit-any -- answers come in here, untyped
  readonly transform: (data: any) => T
  readonly update: Update<T>
}

/** A failure is a status, never an exception; 0 means that no answer came. */
export type QueryResult<T> =
  | { readonly ok: true; readonly status: number; readonly body: unknown; readonly transformed: T }
  | { readonly ok: false; readonly status: number; readonly body?: unknown; readonly transformed?: undefined }

/** A request that is done with, once it is known whether it worked. */
export const plainCall = (call: Call): QueryConfig<undefined> => ({ call, transform: () => undefined, update: {} })
