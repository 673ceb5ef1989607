import { action } from '../actions.ts'
import { failure, idle, reducer } from '../reducer.ts'

/** Sellers ask to be let in: hosts are still chosen one by one. */
export const askBetaLiveEarlyAccess = action('ASK_LIVE_EARLY_ACCESS_REQUEST')
export const earlyAccessAsked = action('ASK_LIVE_EARLY_ACCESS_SUCCESS')
export const earlyAccessFailed = failure('ASK_LIVE_EARLY_ACCESS_ERROR')
export const resetAskBetaLiveEarlyAccess = action('ASK_LIVE_EARLY_ACCESS_RESET')

export const earlyAccess = reducer(idle, ({ on, operation }) => [
  operation({ request: askBetaLiveEarlyAccess, success: earlyAccessAsked, failure: earlyAccessFailed }),
  on(resetAskBetaLiveEarlyAccess, () => idle),
])
