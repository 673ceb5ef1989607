import { configureStore, Tuple } from '@reduxjs/toolkit'
import { queryMiddleware } from './query.ts'
import { quietMiddleware } from './quietly.ts'
import { rootReducer } from './root.ts'
import { createRunner, type Watcher } from './runner.ts'

/** The store with its watchers running. `report` hears of every exception that a task or a transform met. */
export function createAppStore<Services>(
  watchers: readonly Watcher<Services>[],
  services: Services,
  report: (error: unknown) => void,
) {
  const runner = createRunner(report)
  const store = configureStore({
    reducer: rootReducer,
    devTools: process.env.NODE_ENV !== 'production',
    // Only our own: the usual checks walk through every record at every action.
    middleware: () => new Tuple(queryMiddleware(report), runner.middleware, quietMiddleware),
  })
  for (const watch of watchers) watch(runner.routes, services)
  return store
}
export type AppStore = ReturnType<typeof createAppStore>
