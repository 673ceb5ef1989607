import { reducer } from '../reducer.ts'

/** The live shows: the open room, the host's listings, the buyer's part. */
export type LiveState = Readonly<Record<string, unknown>>

export const liveScreen = reducer<LiveState>({}, () => [])
