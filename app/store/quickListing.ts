import { reducer } from './reducer.ts'

/** Invoice lines of buyers met outside the app, and their publishing. */
export type QuickListingState = Readonly<Record<string, unknown>>

export const editQuickListingScreen = reducer<QuickListingState>({}, () => [])
