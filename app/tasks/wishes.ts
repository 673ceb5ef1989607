import equal from 'fast-deep-equal'
import type { MarketplaceClient } from '../api/marketplace.ts'
import type { QueryConfig } from '../api/query.ts'
import { fetchMyUser } from '../api/users/currentUser.ts'
import { showAlert } from '../device/alert'
import { isConnected } from '../device/lifecycle/connection'
import { isDenied, isRefusal, storableError } from '../domain/errors.ts'
import { t } from '../i18n/t.ts'
import type { StoredError } from '../store/reducer.ts'
import type { RootState } from '../store/root.ts'
import type { Task } from '../store/runner.ts'
import { getCurrentUser } from '../store/users/currentUser.ts'
import { selectCurrentUserIsSignedIn } from '../store/users/currentUserSelectors.ts'
import { backoffOf } from './backoff.ts'

/** `Wished` is what a heart or a button decides: yes or no, or a whole list. */
interface Wish<Wished> {
  /** What the button shows; nothing when an earlier turn has seen to it. */
  readonly wished: (state: RootState) => Wished | undefined
  /** What the person's record says. */
  readonly stored: (state: RootState) => Wished
  readonly save: (isWished: Wished) => QueryConfig<unknown> | Promise<QueryConfig<unknown>>
  /** What to say when it could not be saved; nothing where a screen does, or nobody has pressed anything. */
  readonly failure?: string
}

interface Outcome<Wished> {
  readonly isWished: Wished
  /** It came true just now. */
  readonly isNews?: boolean
  readonly error?: StoredError
}

/** With the pauses between them they take about a minute. */
const mostTries = 6

const open = new Set<string>()

/** Once for all that fail together: many buttons may have been pressed before that. */
function say(failure: string | undefined) {
  if (!failure || open.has(failure)) return
  open.add(failure)
  const close = { text: t('screen:form:Ok'), onPress: () => void open.delete(failure) }
  showAlert({ title: failure, buttons: [close], cancelable: false })
}

/**
 * Makes what a heart or a follow button shows come true. The person's record is read first: other devices write it too,
 * "Follow" must not unfollow somebody, and a try without an answer may have got there. What fails is tried again as a
 * whole; where that is in vain, `failure` says so.
 */
export async function fulfil<Wished = boolean>(
  task: Task,
  client: MarketplaceClient,
  wish: Wish<Wished>,
): Promise<Outcome<Wished> | undefined> {
  const pause = backoffOf(task)
  let sent: Wished | undefined
  let tries = 0
  for (;;) {
    if (wish.wished(task.state()) === undefined) return undefined
    const isSignedIn = selectCurrentUserIsSignedIn(task.state())
    const read = isSignedIn ? await task.run(fetchMyUser(client)) : undefined
    // The newest wish counts; the one that brought this about may be out of date.
    const isWished = wish.wished(task.state())
    if (isWished === undefined) return undefined
    if (!read) {
      say(wish.failure)
      return { isWished, error: { status: 401 } }
    }
    const isTrue = () => equal(wish.stored(task.state()), isWished)
    if (read.ok && isTrue()) return { isWished, isNews: equal(sent, isWished) }

    const answer = read.ok ? await task.run(await task.wait(wish.save(isWished))) : read
    if (answer.ok) return { isWished, isNews: true }
    if (read.ok) sent = isWished
    // Without a connection nothing was tried.
    if (isConnected()) tries += 1
    if (isRefusal(answer.status) || tries === mostTries) {
      if (isDenied(answer.status)) task.put(getCurrentUser())
      if (read.ok && answer.status === 0) await task.run(fetchMyUser(client))
      if (read.ok && isTrue()) return { isWished, isNews: true }
      say(wish.failure)
      return { isWished, error: storableError(answer) }
    }
    await pause()
  }
}

/** A list of ids, with this one at its end or without it. */
export const withId = (list: unknown, id: string, isIn: boolean) => {
  const others = ((list ?? []) as readonly string[]).filter(one => one !== id)
  return isIn ? [...others, id] : others
}
