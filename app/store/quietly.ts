import type { Middleware } from '@reduxjs/toolkit'

let isQuiet = false

/** Asks again for what nobody has pressed for: until there is an answer, the store says of the last failure what it did. */
export function quietly(ask: () => void) {
  isQuiet = true
  try {
    ask()
  } finally {
    isQuiet = false
  }
}

/** Tells reducers of it, by a field of the action. */
export const quietMiddleware: Middleware = () => next => action =>
  next(isQuiet ? { ...(action as object), isQuiet } : action)
