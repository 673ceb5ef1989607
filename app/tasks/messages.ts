import type { AppWatcher } from './watcher.ts'

export const messagesWatcher: AppWatcher = () => {}
