import type { VideoEngine } from '../../device/live/videoEngineApi'
import { reportError } from '../../device/monitoring/crash'
import { isWanted, localOf, settled } from '../../domain/live/callState.ts'
import { liveVideoSettings, type VideoRole } from '../../domain/live/liveVideoSettings.ts'
import { muteLocal, selectVideoCall, type VideoCall, videoDevicesChanged } from '../../store/live/videoCall.ts'
import type { RootState } from '../../store/root.ts'
import type { Task } from '../../store/runner.ts'

/** What the engine was told for this view; what earlier ones told it is not known. */
interface Told {
  isSilent?: boolean
  audio?: boolean | typeof refused
  video?: boolean | typeof refused
  role?: VideoRole
}
/** The device may still be on. Off stage that makes no difference. */
const refused = 'refused'

const { viewerRole } = liveVideoSettings

function nextStep({ isSilent, role, uidState }: VideoCall, told: Told) {
  const { audio, video } = localOf(uidState)
  const wanted = { audio: isWanted(audio), video: isWanted(video) }
  if (isSilent !== told.isSilent) return { kind: 'silence', isSilent } as const
  for (const device of ['audio', 'video'] as const)
    if (wanted[device] !== told[device] && !(role === viewerRole && told[device] === refused))
      return { kind: 'device', device, isOn: wanted[device], role } as const
  // Not before: nobody is seen on stage with a camera that is to be off.
  if (role !== told.role) return { kind: 'role', role } as const
  const is = { audio: settled(wanted.audio), video: settled(wanted.video) }
  return audio === is.audio && video === is.video ? undefined : ({ kind: 'done', is } as const)
}
type Step = NonNullable<ReturnType<typeof nextStep>>

/** Tells the engine what a view wants, one after another, so that of two quick presses the last one counts. */
export function tellEngine(task: Task, engine: VideoEngine, viewId: string) {
  const told: Told = {}
  const next = (state: RootState) => {
    const call = selectVideoCall(viewId)(state)
    return call && nextStep(call, told)
  }

  async function turn({ device, isOn, role }: Extract<Step, { kind: 'device' }>) {
    const answer = device === 'audio' ? engine.muteLocalAudioStream(!isOn) : engine.muteLocalVideoStream(!isOn)
    const refusal = await task.wait(answer.catch((error: unknown) => ({ error })))
    const before = told[device]
    told[device] = refusal ? refused : isOn
    if (!refusal) return
    reportError(refusal.error)
    if (role === viewerRole) return
    // Nobody is heard or seen who is shown to be off.
    if (typeof before !== 'boolean') throw refusal.error
    told[device] = before
    task.put(muteLocal(viewId, device, isOn))
  }

  async function take(step: Step) {
    switch (step.kind) {
      case 'silence':
        await task.wait(engine.muteAllRemoteAudioStreams(step.isSilent))
        told.isSilent = step.isSilent
        return
      case 'device':
        return turn(step)
      case 'role':
        await task.wait(engine.setClientRole(step.role))
        told.role = step.role
        return
      case 'done':
        task.put(videoDevicesChanged(viewId, 'local', step.is))
    }
  }

  return {
    hasNews: (state: RootState) => !!next(state),
    async tellNews() {
      for (let step = next(task.state()); step; step = next(task.state())) await take(step)
    },
  }
}
