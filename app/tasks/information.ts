import type { AppWatcher } from './watcher.ts'

export const informationWatcher: AppWatcher = () => {}
