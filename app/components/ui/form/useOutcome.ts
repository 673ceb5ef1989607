import { useState } from 'react'

/** What became of a form that was sent, until somebody changes it: then that speaks of other values than those shown. */
export function useOutcome<Outcome>(outcome: Outcome, changes: unknown) {
  const [first, setFirst] = useState({ outcome, changes })
  const isNew = first.outcome !== outcome
  if (isNew) setFirst({ outcome, changes })
  return isNew || first.changes === changes ? outcome : null
}
