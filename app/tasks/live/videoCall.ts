import { createAgoraRtcEngine } from '../../device/live/videoEngine'
import { reportError } from '../../device/monitoring/crash'
import * as call from '../../store/live/videoCall.ts'
import { backoffOf } from '../backoff.ts'
import type { AppWatcher } from '../watcher.ts'
import { attendCall } from './attendCall.ts'

/** A view has its call for as long as it is shown: a log-out alone ends none. */
export const videoCallWatcher: AppWatcher = ({ lasting: { every, handOver } }) => {
  every([call.openVideoCall, call.closeVideoCall], task => {
    const { videoCalls } = task.state()
    const top = call.selectTopVideoCall(videoCalls)
    if (top !== videoCalls.holder) task.put(call.passVideoEngine(top))
  })

  handOver(call.passVideoEngine, async (task, { holder }) => {
    if (!holder) return
    let rest = backoffOf(task)
    let isReported = false
    for (;;) {
      const refusal = await attendCall(task, holder).catch((error: unknown) => ({ error }))
      // It had come and was lost: the next one is not yet refused.
      if (!refusal) rest = backoffOf(task)
      // Whoever lost the engine to another view comes no further.
      await rest()
      if (refusal && !isReported) reportError(refusal.error)
      isReported ||= Boolean(refusal)
    }
  })

  every(call.switchCamera, async (task, { viewId }) => {
    if (task.state().videoCalls.holder !== viewId) return
    const engine = await task.wait(createAgoraRtcEngine())
    await task.wait(engine.switchCamera())
  })
}
