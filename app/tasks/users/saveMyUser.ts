import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { QueryConfig } from '../../api/query.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import { deepMerge } from '../../domain/records/merge.ts'
import type { MyUser } from '../../domain/records/records.ts'
import type { Task } from '../../store/runner.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'

/** Saves fields of the person's record. Without an answer they may be there all the same: the record tells. */
export async function saveMyUser(task: Task, client: MarketplaceClient, write: QueryConfig<unknown>, fields: MyUser) {
  const answer = await task.run(write)
  if (answer.status !== 0) return answer
  const read = await task.run(fetchMyUser(client))
  const myUser = selectMyUser(task.state())
  return read.ok && deepMerge(myUser, fields) === myUser ? read : answer
}
