import type { ListedPage } from '../api/listings/listings.ts'
import type { QueryConfig } from '../api/query.ts'
import type { PageRequest, Paging } from '../store/paging.ts'
import type { Task } from '../store/runner.ts'

/**
 * Reads the next page of a list. A refresh reads again all that somebody has leafed through, so that they stay where they
 * are; either goes on until there `isEnough` to show.
 */
export async function readPages(
  task: Task,
  { isNewSearch }: PageRequest,
  { endCursor: next = 1 }: Paging,
  read: (page: number) => QueryConfig<ListedPage>,
  isEnough: (ids: readonly string[]) => boolean = () => true,
) {
  const ids: string[] = []
  for (let page = isNewSearch ? 1 : next; ; page += 1) {
    const answer = await task.run(read(page))
    if (!answer.ok) return answer
    const { listingsIds, hasNextPage, endCursor } = answer.transformed
    ids.push(...listingsIds)
    if (!hasNextPage || (page >= next - 1 && isEnough(ids)))
      return { ...answer, ids, paging: { hasNextPage, endCursor, isNewSearch } }
  }
}
