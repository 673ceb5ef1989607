import type { Data } from './records.ts'

/** One thing that a typed text could mean, and the search that it opens. */
export interface Suggestion {
  readonly type: 'genus' | 'genus-species' | 'user'
  readonly key: string
  readonly label: string
  /** Of a seller. */
  readonly id?: string
  readonly filters: Data
}
