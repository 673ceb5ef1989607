import { appWatcher } from './app.ts'
import type { AppWatcher } from './watcher.ts'

/** One line a feature; they start in this order. */
export const watchers: readonly AppWatcher[] = [appWatcher]
