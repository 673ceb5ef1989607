import { action } from './actions.ts'

export const authSucceeded = action('AUTH_SUCCEEDED', () => ({ token: true as const }))
export const restoreToken = action('RESTORE_TOKEN', (token: string | null) => ({ token }))
/** Ends the signed-in state: every slice forgets what belongs to the person. What they typed waits for a lost session. */
export const deleteToken = action('DELETE_TOKEN', (isSessionLost = false, userId = '') => ({ isSessionLost, userId }))
