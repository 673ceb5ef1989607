import type { UnknownAction } from '@reduxjs/toolkit'
import type { Made } from './actions.ts'
import { rootReducer, type RootState } from './root.ts'

export type Action = Made<string, object>

/** For tests: what the actions make of a state. */
export const applied = (state: RootState | undefined, ...actions: Action[]) =>
  actions.reduce<RootState>((now, action) => rootReducer(now, action as UnknownAction), state as RootState)

export const initialState = applied(undefined, { type: '@@start' })
/** For tests: the state after these actions, from the start. */
export const after = (...actions: Action[]) => applied(initialState, ...actions)
