/*
 * Reads the frames of one socket and answers each by its event, writing every reply through one
 * push function. Membership lives in the shared channels, looked up by topic and socket, so
 * tracking and broadcasting need a join first. An error on the way terminates the socket, and its
 * close event takes it out of the channels.
 */
import { randomUUID } from 'node:crypto'
import type { WebSocket } from 'ws'
import type { Data } from '../../app/domain/records/records.ts'
import { withOwnAddresses } from '../http/ownAddresses.ts'
import type { Services } from '../services.ts'
import { type Frame, readFrame, writeFrame } from './frames.ts'
import { getsThrough } from './ordered.ts'
import { say } from './say.ts'
import { makeWay } from './standIns.ts'

interface Config {
  readonly broadcast?: { readonly self?: boolean; readonly ack?: boolean }
  readonly presence?: { readonly key?: string }
}

/** Answers what one device sends over its socket, which serves all its channels. */
export const serveDevice = (services: Services, socket: WebSocket, origin: string) => {
  const { channels, faults } = services
  const push = (frame: Frame) => socket.send(withOwnAddresses(writeFrame(frame), origin))
  const reply = (to: Frame, status: 'ok' | 'error' = 'ok', response: Data = {}) =>
    push({ ...to, event: 'phx_reply', payload: { status, response } })

  const join = async (frame: Frame, topic: string) => {
    const order = faults.take('JOIN', topic, frame.payload)
    // An order with neither delay nor hold also comes back false, so a bare order refuses the join
    // with an error; one with drop leaves the device without an answer.
    if (order && !(await getsThrough(services, order))) {
      if (!order.drop) reply(frame, 'error', { reason: 'This answer was ordered.' })
      return
    }
    // The wait above may outlast the connection. Its close has then already run channels.lose, and
    // a member joined now would stay behind.
    if (socket.readyState !== socket.OPEN) return
    const { broadcast, presence } = (frame.payload.config ?? {}) as Config
    channels.join(topic, {
      socket,
      hear: push,
      joinRef: frame.joinRef,
      key: presence?.key || randomUUID(),
      hearsItself: broadcast?.self === true,
      hearsOutcome: broadcast?.ack === true,
    })
    reply(frame, 'ok', { postgres_changes: [] })
    push({ ...frame, ref: null, event: 'presence_state', payload: channels.presence(topic) })
  }

  const answer = async (frame: Frame) => {
    const { event, payload } = frame
    // "realtime:a-show" becomes "a-show" for the channels and faults, while replies spread the
    // frame and so keep the topic as the device wrote it.
    const topic = frame.topic.replace(/^realtime:/, '')
    if (event === 'phx_join') return join(frame, topic)
    if (event === 'heartbeat' || event === 'access_token') return reply(frame)

    const member = channels.memberOn(topic, socket)
    if (event === 'phx_leave') {
      if (member) channels.leave(topic, member)
      return reply(frame)
    }
    if (!member) return reply(frame, 'error', { reason: 'unmatched topic' })
    if (event === 'presence') {
      reply(frame)
      // Anything but "track" gives undefined, which takes the member's entry away.
      const words = payload.event === 'track' ? { ...(payload.payload as Data) } : undefined
      channels.track(topic, member, words)
      return words && makeWay(services, topic, words)
    }
    if (event !== 'broadcast') return reply(frame, 'error', { reason: 'unmatched event' })
    const wentOut = await say(
      services,
      { topic, event: String(payload.event), payload: payload.payload as Data },
      member,
    )
    if (wentOut && member.hearsOutcome) reply(frame)
  }

  const serve = async (read: () => Frame) => {
    try {
      // The frame is read in here, not by the caller, so that a parse error also reaches the
      // catch.
      await answer(read())
    } catch (error) {
      // As the real service does: what it cannot digest ends the connection.
      console.error(error)
      socket.terminate()
    }
  }
  socket.on('message', (data, isBinary) => void serve(() => readFrame(data, isBinary)))
  socket.on('close', () => channels.lose(socket))
}
