import equal from 'fast-deep-equal'
import type { MarketplaceClient } from '../api/marketplace.ts'
import type { QueryConfig } from '../api/query.ts'
import { fetchMyUser } from '../api/users/currentUser.ts'
import { isDenied, storableError } from '../domain/errors.ts'
import type { StoredError } from '../store/reducer.ts'
import type { RootState } from '../store/root.ts'
import type { Task } from '../store/runner.ts'
import { getCurrentUser } from '../store/users/currentUser.ts'
import { selectCurrentUserIsSignedIn } from '../store/users/currentUserSelectors.ts'

/** `Wished` is what a heart or a button decides: yes or no, or a whole list. */
interface Wish<Wished> {
  /** What the button shows; nothing when an earlier turn has seen to it. */
  readonly wished: (state: RootState) => Wished | undefined
  /** What the person's record says. */
  readonly stored: (state: RootState) => Wished
  readonly save: (isWished: Wished) => QueryConfig<unknown> | Promise<QueryConfig<unknown>>
}

interface Outcome<Wished> {
  readonly isWished: Wished
  /** It came true just now. */
  readonly isNews?: boolean
  readonly error?: StoredError
}

/**
 * Makes what a heart or a follow button shows come true. The person's record is read first: other devices write it too,
 * and "Follow" must not unfollow somebody.
 */
export async function fulfil<Wished = boolean>(
  task: Task,
  client: MarketplaceClient,
  wish: Wish<Wished>,
): Promise<Outcome<Wished> | undefined> {
  if (wish.wished(task.state()) === undefined) return undefined
  const isSignedIn = selectCurrentUserIsSignedIn(task.state())
  const read = isSignedIn ? await task.run(fetchMyUser(client)) : undefined
  // The newest wish counts; the one that brought this about may be out of date.
  const isWished = wish.wished(task.state())
  if (isWished === undefined) return undefined
  if (!read) return { isWished, error: { status: 401 } }
  const isTrue = () => equal(wish.stored(task.state()), isWished)
  if (read.ok && isTrue()) return { isWished }

  const answer = read.ok ? await task.run(await task.wait(wish.save(isWished))) : read
  if (answer.ok) return { isWished, isNews: true }
  if (isDenied(answer.status)) task.put(getCurrentUser())
  // Without an answer it may have happened all the same.
  if (read.ok && answer.status === 0) await task.run(fetchMyUser(client))
  return read.ok && isTrue() ? { isWished, isNews: true } : { isWished, error: storableError(answer) }
}

/** A list of ids, with this one at its end or without it. */
export const withId = (list: unknown, id: string, isIn: boolean) => {
  const others = ((list ?? []) as readonly string[]).filter(one => one !== id)
  return isIn ? [...others, id] : others
}
