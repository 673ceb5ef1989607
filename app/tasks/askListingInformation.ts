import type { AppWatcher } from './watcher.ts'

export const askListingInformationWatcher: AppWatcher = () => {}
