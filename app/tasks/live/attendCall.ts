import { fetchVideoToken } from '../../api/live/videoToken.ts'
import { createAgoraRtcEngine } from '../../device/live/videoEngine'
import { channelProfile, type VideoEngine } from '../../device/live/videoEngineApi'
import { reportError } from '../../device/monitoring/crash'
import { videoEncoderProfiles } from '../../domain/live/videoEncoderProfiles.ts'
import { within } from '../../domain/within.ts'
import { selectVideoCall, type VideoCall, videoCallLeft } from '../../store/live/videoCall.ts'
import type { RootState } from '../../store/root.ts'
import type { Task } from '../../store/runner.ts'
import { hearEngine } from './hearEngine.ts'
import { tellEngine } from './tellEngine.ts'

const JOIN_TIMEOUT = 30_000

async function setUp({ wait }: Task, engine: VideoEngine, { profile, activeSpeaker }: VideoCall) {
  const [width, height, frameRate] = videoEncoderProfiles[profile]
  await wait(engine.setChannelProfile(channelProfile.liveBroadcasting))
  await wait(engine.setVideoEncoderConfiguration({ dimensions: { width, height }, frameRate, bitrate: 0 }))
  // Without a camera one can still watch.
  await wait(engine.enableVideo().catch(reportError))
  await wait(engine.enableAudioVolumeIndication(activeSpeaker ? 200 : 0, 3, false))
}

/**
 * Takes a view into its call and does there what it wants, until the call is lost or the task is cancelled. Throws when
 * the engine or the token service refuses.
 */
export async function attendCall(task: Task, viewId: string) {
  const select = selectVideoCall(viewId)
  const isJoined = (state: RootState) => select(state)?.localUid !== undefined
  const call = select(task.state())!
  // Asked for at once, since the picture waits for it.
  const token = fetchVideoToken(call.channel)
  token.catch(() => {})
  const engine = await task.wait(createAgoraRtcEngine())
  const stopHearing = hearEngine(engine, task, viewId, call.channel)
  try {
    await setUp(task, engine, call)
    const { hasNews, tellNews } = tellEngine(task, engine, viewId)
    await tellNews()
    await task.wait(engine.joinChannel(await task.wait(token), call.channel, 0))
    await within(JOIN_TIMEOUT, task.waitForState(isJoined))
    while (isJoined(task.state())) {
      await tellNews()
      await task.waitForState(state => hasNews(state) || !isJoined(state))
    }
  } finally {
    stopHearing()
    task.put(videoCallLeft(viewId))
    // The next to have the engine begins only then.
    await engine.leaveChannel()
  }
}
