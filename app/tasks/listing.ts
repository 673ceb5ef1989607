import type { AppWatcher } from './watcher.ts'

export const listingWatcher: AppWatcher = () => {}
