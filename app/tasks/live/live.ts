import type { AppWatcher } from '../watcher.ts'
import { auctionOrdersWatcher } from './auctionOrders.ts'
import { earlyAccessWatcher } from './earlyAccess.ts'
import { goLiveWatcher } from './goLive.ts'
import { heartbeatWatcher } from './heartbeat.ts'
import { latecomersWatcher } from './latecomers.ts'
import { liveListingsWatcher } from './listings.ts'
import { myLivesWatcher } from './myLives.ts'
import { photoOfLastRunWatcher } from './photoOfLastRun.ts'
import { livePurchasesWatcher } from './purchases.ts'
import { recordingWatcher } from './recording.ts'
import { roomWatcher } from './room.ts'
import { salesWatcher } from './sales.ts'
import { liveSessionWatcher } from './session.ts'
import { showRemindersWatcher } from './showReminders.ts'
import { allShowsWatcher } from './allShows.ts'
import { liveShippingWatcher } from './shipping.ts'
import { winsWatcher } from './wins.ts'

/** Each subject of live shows has a watcher of its own: one more line here. */
const subjects: readonly AppWatcher[] = [
  roomWatcher,
  latecomersWatcher,
  liveSessionWatcher,
  myLivesWatcher,
  showRemindersWatcher,
  allShowsWatcher,
  liveListingsWatcher,
  goLiveWatcher,
  photoOfLastRunWatcher,
  heartbeatWatcher,
  recordingWatcher,
  earlyAccessWatcher,
  liveShippingWatcher,
  livePurchasesWatcher,
  salesWatcher,
  auctionOrdersWatcher,
  winsWatcher,
]

export const liveWatcher: AppWatcher = (routes, services) => {
  for (const watch of subjects) watch(routes, services)
}
