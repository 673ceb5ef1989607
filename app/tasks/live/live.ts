import type { AppWatcher } from '../watcher.ts'
import { earlyAccessWatcher } from './earlyAccess.ts'
import { heartbeatWatcher } from './heartbeat.ts'
import { latecomersWatcher } from './latecomers.ts'
import { liveListingsWatcher } from './listings.ts'
import { recordingWatcher } from './recording.ts'
import { roomWatcher } from './room.ts'
import { liveSessionWatcher } from './session.ts'

/** Each subject of live shows has a watcher of its own: one more line here. */
const subjects: readonly AppWatcher[] = [
  roomWatcher,
  latecomersWatcher,
  liveSessionWatcher,
  liveListingsWatcher,
  heartbeatWatcher,
  recordingWatcher,
  earlyAccessWatcher,
]

export const liveWatcher: AppWatcher = (routes, services) => {
  for (const watch of subjects) watch(routes, services)
}
