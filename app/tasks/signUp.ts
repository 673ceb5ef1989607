import type { AppWatcher } from './watcher.ts'

export const signUpWatcher: AppWatcher = () => {}
