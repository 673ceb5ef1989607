import { sendEventByAction } from '../../api/events.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import { readOrder, takeStep } from '../../api/orders/orders.ts'
import type { QueryResult } from '../../api/query.ts'
import { isRefusal, storableError } from '../../domain/errors.ts'
import { type Goal, isReached, stepTo } from '../../domain/orders/orderGoals.ts'
import type { Data, Entities } from '../../domain/records/records.ts'
import { bookingFailed } from '../../store/orders/orders.ts'
import type { Task } from '../../store/runner.ts'
import { backoffOf } from '../backoff.ts'
import type { Services } from '../watcher.ts'

type Moved =
  | { readonly kind: 'done' }
  /** The order has gone another way meanwhile, as it now shows: `over`. */
  | { readonly kind: 'over' | 'failed'; readonly answer: QueryResult<unknown> }

type Told = Pick<Entities, 'bookings' | 'reviews'>

/** As the marketplace refuses a step that an order does not allow. */
const impossible = { ok: false, status: 409 } as const

/**
 * Only the order knows whether a step was taken: that is worth some patience. A refusal proves nothing, since browsers
 * send a request again by themselves when its connection breaks.
 */
async function readAgain(task: Task, client: MarketplaceClient, id: string) {
  const wait = backoffOf(task)
  for (let left = 2; ; left--) {
    const read = await task.run(readOrder(client, id))
    if (read.ok || isRefusal(read.status) || left === 0) return read
    await wait()
  }
}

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
): Promise<Moved> {
  let order = task.state().entities.bookings[id]
  for (;;) {
    const step = stepTo(goal, order)
    const answer = step && (await task.run(takeStep(client, id, step, params)))
    const tell = () => step && task.spawn(() => sendEventByAction(id, step))
    if (answer?.ok) {
      tell()
      return { kind: 'done' }
    }
    const read = await readAgain(task, client, id)
    if (!read.ok) {
      task.put(bookingFailed(id, storableError(read)))
      return { kind: 'failed', answer: answer ?? read }
    }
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
