import { startRecording, stopRecording } from '../../api/live/session.ts'
import { isFinalRefusal } from '../../domain/errors.ts'
import * as session from '../../store/live/session.ts'
import type { Task } from '../../store/runner.ts'
import { backoffOf } from '../backoff.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'

const sessionOf = (task: Task, liveId: string) => task.state().liveScreen.sessions[liveId]

/** One that does not start is asked for with the next heartbeat. */
async function start(task: Task, { tokenStore }: Services, liveId: string) {
  const { recording, isFinished } = sessionOf(task, liveId) ?? {}
  if (recording || isFinished) return
  const { transformed } = await task.run(startRecording(liveId, await task.wait(tokenStore.getToken())))
  if (transformed) task.put(session.liveRecordingStarted(liveId, transformed))
}

async function stop(task: Task, { tokenStore }: Services, liveId: string) {
  const rest = backoffOf(task)
  for (;;) {
    const { recording } = sessionOf(task, liveId) ?? {}
    const answer = await task.run(stopRecording(liveId, recording, await task.wait(tokenStore.getToken())))
    if (answer.ok || isFinalRefusal(answer.status)) return task.put(session.liveRecordingStopped(liveId))
    failureOf(task, answer)
    await rest()
  }
}

/** One after another: a recording that is just starting is stopped, too. */
export const recordingWatcher: AppWatcher = ({ inTurn }, services) =>
  inTurn(
    [session.startLiveRecording, session.stopLiveRecording],
    (task, { type, liveId }) => (type === session.startLiveRecording.type ? start : stop)(task, services, liveId),
    undefined,
    ({ liveId }) => liveId,
  )
