import { authSucceeded, restoreToken } from '../store/signIn.ts'
import type { AppWatcher } from './watcher.ts'

export const signInWatcher: AppWatcher = ({ latest }, { client }) => {
  /** The session outlives the app; who is signed in is read from it at every start, without a request. */
  latest(restoreToken, async task => {
    const session = await task.wait(client.authInfo())
    if (session?.grantType === 'refresh_token') task.put(authSucceeded())
  })
}
