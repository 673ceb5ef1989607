import { whileInFront } from '../../device/lifecycle/inFront'
import { captureState, type VideoEngineEvents } from '../../device/live/videoEngineApi'
import type { Devices } from '../../domain/live/callState.ts'

/** How long the engine has to get them back by itself, in milliseconds. */
const patience = 2000

/**
 * Android takes camera and microphone from an app that is not in front, and then gives them back to another call only:
 * whoever returns without them has to leave this one.
 */
export function watchDevices(leave: () => unknown) {
  const lost = new Set<keyof Devices>()
  const note = (device: keyof Devices) => (_: unknown, state: number) =>
    void (state === captureState.failed ? lost.add(device) : lost.delete(device))
  const listeners: Partial<VideoEngineEvents> = {
    onLocalAudioStateChanged: note('audio'),
    onLocalVideoStateChanged: note('video'),
  }
  const stopWatching = whileInFront(isReturn => {
    const timer = setTimeout(() => isReturn && lost.size && leave(), patience)
    return () => clearTimeout(timer)
  })
  return { listeners, stopWatching }
}
