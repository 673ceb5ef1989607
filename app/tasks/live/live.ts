import type { AppWatcher } from '../watcher.ts'

/** Each subject of live shows has a watcher of its own: one more line here. */
const subjects: readonly AppWatcher[] = []

export const liveWatcher: AppWatcher = (routes, services) => {
  for (const watch of subjects) watch(routes, services)
}
