/*
 * Upgrades requests on one path to websockets and passes each socket to serveDevice, once its
 * error handler and silence timer are set. The timer and cut both terminate sockets, and the close
 * event that follows clears the timer. What cut writes to closedUntil is checked by accept before
 * each upgrade.
 */
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import { originOf } from '../http/call.ts'
import { mayConnect } from '../http/loopback.ts'
import type { Services } from '../services.ts'
import { serveDevice } from './device.ts'

const path = '/services/realtime/realtime/v1/websocket'

/** The open connections of devices. One that says nothing for so long is taken for lost. */
export const createSockets = (silentMs = 60_000) => {
  const server = new WebSocketServer({ noServer: true })
  let closedUntil = 0

  const endWithSilence = (socket: WebSocket) => {
    const timer = setTimeout(() => socket.terminate(), silentMs)
    // Any message counts, a heartbeat too, and starts the full time again.
    socket.on('message', () => timer.refresh())
    socket.on('close', () => clearTimeout(timer))
  }

  return {
    accept(services: Services, request: IncomingMessage, connection: Duplex, head: Buffer) {
      const isOurs = request.url?.split('?')[0] === path && mayConnect(request)
      // Refused requests get no HTTP answer; their connection just ends.
      if (!isOurs || Date.now() < closedUntil) return void connection.destroy()
      server.handleUpgrade(request, connection, head, socket => {
        socket.on('error', () => socket.terminate())
        endWithSilence(socket)
        serveDevice(services, socket, originOf(request))
      })
    },
    /** All connections break, and for so long there are no new ones. */
    cut(ms = 0) {
      closedUntil = Date.now() + ms
      for (const socket of server.clients) socket.terminate()
    },
  }
}

export type Sockets = ReturnType<typeof createSockets>
