import { useState } from 'react'

/** What was there last: it stays while there is nothing, as after a session was lost. */
export function useLast<Value>(value: Value | undefined) {
  const [last, setLast] = useState(value)
  if (value !== undefined && value !== last) setLast(value)
  return value ?? last
}
