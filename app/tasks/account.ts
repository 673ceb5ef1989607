import type { AppWatcher } from './watcher.ts'

export const accountWatcher: AppWatcher = () => {}
