import type { Ids, Paging } from './paging.ts'
import { idle, reducer, type Operation } from './reducer.ts'

export interface SellersState extends Operation, Paging {
  readonly usersToView: Ids
}

export const sellersScreen = reducer<SellersState>({ ...idle, usersToView: [] }, () => [])
