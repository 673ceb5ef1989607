import type { AppWatcher } from './watcher.ts'

export const wishlistWatcher: AppWatcher = () => {}
