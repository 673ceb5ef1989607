import type { Ids, Paging } from './paging.ts'
import { idle, reducer, type Operation, type Result } from './reducer.ts'

export interface MyBookingsState extends Operation, Paging {
  readonly bookingsToView: Ids
  readonly isLoadingExport: boolean
  readonly exportResult: Result
}

const initial: MyBookingsState = { ...idle, bookingsToView: [], isLoadingExport: false, exportResult: null }

export const myBookingsScreen = reducer(initial, () => [])
