import { combineReducers, type UnknownAction } from '@reduxjs/toolkit'
import { app } from './app.ts'
import { entities } from './entities.ts'
import { deleteToken, signInScreen } from './signIn.ts'

/** One line a slice. */
export const rootReducerMap = {
  App: app,
  SignInScreen: signInScreen,
}

const combined = combineReducers({ ...rootReducerMap, entities })
export type RootState = ReturnType<typeof combined>

/** A log-out leaves what everybody may see; every slice that is not named here starts anew. */
const afterSignOut = ({ App, entities }: RootState) => ({ App, entities })

export const rootReducer = (state: RootState | undefined, action: UnknownAction): RootState =>
  combined(state && deleteToken.match(action) ? (afterSignOut(state) as RootState) : state, action)
