import equal from 'fast-deep-equal'
import { now } from '../../../device/clock'
import { type LiveEventName, readEvent } from '../../../domain/live/events.ts'
import type { LiveRoom } from './roomOf.ts'

interface Way {
  broadcast(event: string, payload: object): Promise<boolean>
}

/**
 * Says things in a room, where there is a way. What comes back has gone out, though its answer is lost. What seems lost, and is
 * said again in the same words, bears the time of the first try: whoever heard that one does not hear it twice.
 */
export function speechIn(room: LiveRoom) {
  let lost: { readonly words: string; readonly createdAt: string } | undefined
  return async (way: Way | undefined, event: LiveEventName, payload: object) => {
    const words = JSON.stringify([event, payload])
    const createdAt = lost?.words === words ? lost.createdAt : new Date(now()).toISOString()
    const said = readEvent(event, JSON.parse(JSON.stringify({ ...payload, createdAt })))
    let stop = () => {}
    const isBack = new Promise<true>(resolve => {
      stop = room.listen(heard => {
        if (equal(heard, said)) resolve(true)
      })
    })
    const wentOut = await Promise.race([isBack, way?.broadcast(event, { ...payload, createdAt }) ?? false])
    stop()
    lost = wentOut ? undefined : { words, createdAt }
    return wentOut
  }
}
