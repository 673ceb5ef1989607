import type { Paging } from './paging.ts'
import type { Operation, StoredError } from './reducer.ts'

/** What a list shows now. */
export type ListState = Shown & {
  /** Why the latest request came to nothing, if another try is to follow by itself. */
  readonly error?: StoredError | null
}

type Shown =
  /** The first rows are on their way. */
  | { readonly shows: 'waiting' }
  | { readonly shows: 'failed' }
  | { readonly shows: 'empty' }
  | { readonly shows: 'rows'; readonly end: End | 'loading' | 'failed' }
  /** Others are to take their place. Where these do not come, one can still go on in the old ones. */
  | { readonly shows: 'rowsFromBefore'; readonly replacement: 'loading' }
  | { readonly shows: 'rowsFromBefore'; readonly replacement: 'failed'; readonly end: End }

/** Whether further rows can be asked for. */
type End = 'more' | 'end'

/** Works it out from what a slice keeps of the list and from the number of rows that it has. */
export function listStateOf(list: Operation & Paging, rows: number): ListState {
  const { isLoading, error, result, hasNextPage, request } = list
  // It stays while another try runs by itself.
  const failed = error && { error }
  if (rows === 0) {
    if (failed) return { shows: 'failed', ...failed }
    return { shows: isLoading || result === null ? 'waiting' : 'empty' }
  }
  const end = hasNextPage ? 'more' : 'end'
  const latest = failed ? 'failed' : isLoading ? 'loading' : 'done'
  if (latest === 'done') return { shows: 'rows', end }
  const isFurtherPage = request && !request.isNewSearch
  if (isFurtherPage) return { shows: 'rows', end: latest, ...failed }
  return latest === 'loading'
    ? { shows: 'rowsFromBefore', replacement: latest }
    : { shows: 'rowsFromBefore', replacement: latest, end, ...failed }
}

/** For a list that is read again and again while somebody looks: where there was nothing, there still is meanwhile. */
export const steadyListStateOf = (list: Operation & Paging, rows: number): ListState => {
  const state = listStateOf(list, rows)
  return state.shows === 'waiting' && list.endCursor !== undefined ? { shows: 'empty' } : state
}
