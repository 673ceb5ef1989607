import { findPeopleNamed } from '../../api/discovery/people.ts'
import { storableError } from '../../domain/errors.ts'
import { findPeople, peopleFound, peopleSearchFailed } from '../../store/discovery/people.ts'
import type { AppWatcher } from '../watcher.ts'

export const peopleWatcher: AppWatcher = ({ latest }) =>
  latest(
    findPeople,
    async (task, { payload: { text } }) => {
      if (!text) return task.put(peopleFound([]))
      const answer = await task.run(findPeopleNamed(text))
      task.put(answer.ok ? peopleFound(answer.transformed) : peopleSearchFailed(storableError(answer)))
    },
    error => peopleSearchFailed(storableError(error)),
  )
