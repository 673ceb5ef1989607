import type { QueryResult } from '../api/query.ts'
import { isRefusal } from '../domain/errors.ts'

/**
 * Does what nobody wants twice: not again where `known` shows it done, as after a try whose answer got lost. Where this
 * answer gets lost, or is a refusal since another device or a repeated request was quicker, one more look tells. Where
 * nobody could look either, it counts as unanswered.
 */
export async function doOnce<Seen, Made>(
  known: Seen,
  isDone: (seen: Seen) => boolean,
  ask: () => Promise<QueryResult<Made>>,
  look: () => Promise<QueryResult<Seen>>,
): Promise<QueryResult<Seen | Made>> {
  if (isDone(known)) return { ok: true, status: 200, body: undefined, transformed: known }
  const answer = await ask()
  if (answer.ok) return answer
  const seen = await look()
  if (seen.ok) return isDone(seen.transformed) ? seen : answer
  const isKnown = isRefusal(answer.status) && answer.status !== 409
  return isKnown ? answer : { ...answer, status: 0 }
}
