import { sendEventByAction } from '../api/events.ts'
import { readOrder, takeStep } from '../api/orders.ts'
import type { QueryResult } from '../api/query.ts'
import { isDenied } from '../domain/errors.ts'
import { type Goal, isReached, stepTo } from '../domain/orderGoals.ts'
import type { Data, Entities } from '../domain/records.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import type { Task } from '../store/runner.ts'
import type { Services } from './watcher.ts'

type Moved =
  | { readonly kind: 'done' }
  /** The order has gone another way meanwhile, as it now shows: `over`. */
  | { readonly kind: 'over' | 'failed'; readonly answer: QueryResult<unknown> }

type Told = Pick<Entities, 'bookings' | 'reviews'>

/** As the marketplace refuses a step that an order does not allow. */
const impossible = { ok: false, status: 409 } as const

/**
 * Brings an order to where somebody wants it, once. A refusal may come from another device or the other side having
 * been quicker, and an answer may get lost: the order, read again, tells what became of it and what it needs now.
 */
export async function moveOrder(
  task: Task,
  { client }: Services,
  id: string,
  goal: Goal,
  params?: Data,
  /** Where it matters whose doing it was. */
  isDone = ({ bookings }: Told) => isReached(goal, bookings[id]),
) {
  const move = async (): Promise<Moved> => {
    let order = task.state().entities.bookings[id]
    for (;;) {
      const step = stepTo(goal, order)
      const answer = step && (await task.run(takeStep(client, id, step, params)))
      const tell = () => step && task.spawn(() => sendEventByAction(id, step))
      if (answer?.ok) {
        tell()
        return { kind: 'done' }
      }
      const read = await task.run(readOrder(client, id))
      if (!read.ok) return { kind: 'failed', answer: answer ?? read }
      order = read.transformed.bookings[id]
      if (isDone(read.transformed)) {
        if (answer?.status === 0) tell()
        return { kind: 'done' }
      }
      const next = stepTo(goal, order)
      if (!next) return { kind: 'over', answer: impossible }
      if (answer && next === step) return { kind: 'failed', answer }
    }
  }
  const moved = await move()
  if (moved.kind === 'failed' && isDenied(moved.answer.status)) task.put(getCurrentUser())
  return moved
}
