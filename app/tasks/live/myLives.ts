import { fetchOwnLives } from '../../api/listings/listings.ts'
import { storableError } from '../../domain/errors.ts'
import { fetchMyLives, myLivesFailed, myLivesLoaded } from '../../store/live/myLives.ts'
import { failureOf } from '../failureOf.ts'
import { readPages } from '../readPages.ts'
import type { AppWatcher } from '../watcher.ts'

export const myLivesWatcher: AppWatcher = ({ latest }, { tokenStore }) =>
  latest(
    fetchMyLives,
    async (task, { payload }) => {
      const token = await task.wait(tokenStore.getToken())
      const read = await readPages(task, payload, task.state().liveScreen.myLives, page => fetchOwnLives(token, page))
      task.put(
        read.ok ? myLivesLoaded({ ...read.paging, livesToView: read.ids }) : myLivesFailed(failureOf(task, read)),
      )
    },
    error => myLivesFailed(storableError(error)),
  )
