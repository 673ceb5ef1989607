import type { Device, Natives } from '../device.ts'

/** What `WebSocket` uses, and hears by events: the channels on which shows tell all that happens. */
export function sockets({ services, engine, call }: Device): Natives {
  const open = new Map<number, WebSocket>()
  engine.atEnd(() => open.forEach(socket => socket.close()))

  const connect = (url: string, _protocols: unknown, _options: unknown, id: number) => {
    const tell = (event: string, details: object = {}) =>
      engine.later(() => call('RCTDeviceEventEmitter', 'emit', `websocket${event}`, { id, ...details }))
    const socket = new WebSocket(url.replace('ws://localhost:3000', services.replace(/^http/, 'ws')))
    socket.binaryType = 'arraybuffer'
    open.set(id, socket)
    socket.addEventListener('open', () => tell('Open', { protocol: '' }))
    socket.addEventListener('message', ({ data }) =>
      typeof data === 'string'
        ? tell('Message', { type: 'text', data })
        : tell('Message', { type: 'binary', data: Buffer.from(data).toString('base64') }),
    )
    socket.addEventListener('close', ({ code, reason }) => {
      open.delete(id)
      tell('Closed', { code, reason })
    })
  }
  return {
    WebSocketModule: {
      connect,
      send: (message: string, id: number) => open.get(id)?.send(message),
      sendBinary: (base64: string, id: number) => open.get(id)?.send(Buffer.from(base64, 'base64')),
      close: (_code: number, _reason: string, id: number) => open.get(id)?.close(),
    },
  }
}
