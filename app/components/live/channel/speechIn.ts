import equal from 'fast-deep-equal'
import { now } from '../../../device/clock'
import { type LiveEventName, readEvent } from '../../../domain/live/events.ts'
import type { LiveRoom } from './roomOf.ts'

interface Way {
  broadcast(event: string, payload: object): Promise<boolean>
}

/** Says something, where there is a way. What comes back has gone out, though its answer is lost. */
async function say(room: LiveRoom, way: Way | undefined, event: LiveEventName, payload: object) {
  const said = readEvent(event, JSON.parse(JSON.stringify(payload)))
  let stop = () => {}
  const isBack = new Promise<true>(resolve => {
    stop = room.listen(heard => {
      if (equal(heard, said)) resolve(true)
    })
  })
  const wentOut = await Promise.race([isBack, way?.broadcast(event, payload) ?? false])
  stop()
  return wentOut
}

/**
 * Nobody hears twice what was said once: two quick taps mean one. What seems lost, and is said again in the same words,
 * bears the time of the first try, so that whoever heard that one knows it.
 */
export function speechIn(room: LiveRoom) {
  let last: { readonly words: string; readonly createdAt: string; readonly answer?: Promise<boolean> } | undefined
  return (way: Way | undefined, event: LiveEventName, payload: object) => {
    const words = JSON.stringify([event, payload])
    const earlier = last?.words === words ? last : undefined
    if (earlier?.answer) return earlier.answer
    const createdAt = earlier?.createdAt ?? new Date(now()).toISOString()
    const answer = say(room, way, event, { ...payload, createdAt }).then(wentOut => {
      if (last?.answer === answer) last = wentOut ? undefined : { words, createdAt }
      return wentOut
    })
    last = { words, createdAt, answer }
    return answer
  }
}
