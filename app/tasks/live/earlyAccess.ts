import { askForEarlyAccess } from '../../api/live/session.ts'
import { storableError } from '../../domain/errors.ts'
import { askBetaLiveEarlyAccess, earlyAccessAsked, earlyAccessFailed } from '../../store/live/earlyAccess.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher } from '../watcher.ts'

export const earlyAccessWatcher: AppWatcher = ({ once }, { tokenStore }) =>
  once(
    askBetaLiveEarlyAccess,
    async task => {
      const answer = await task.run(askForEarlyAccess(await task.wait(tokenStore.getToken())))
      task.put(answer.ok ? earlyAccessAsked() : earlyAccessFailed(failureOf(task, answer)))
    },
    error => earlyAccessFailed(storableError(error)),
  )
