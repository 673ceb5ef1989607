import type { AppWatcher } from './watcher.ts'

export const membershipWatcher: AppWatcher = () => {}
