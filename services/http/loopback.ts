import type { IncomingMessage } from 'node:http'

const isLoopbackName = (name: string) => /^(localhost|(.+\.)?localhost|127(\.\d{1,3}){3}|\[::1\])$/i.test(name)

const isLoopbackOrigin = (origin: string) => URL.canParse(origin) && isLoopbackName(new URL(origin).hostname)

/** Pages of a dev server on another port may read the answers, and the services' time with them. */
export const openTo = ({ method, headers }: IncomingMessage): Record<string, string> => {
  if (!headers.origin || !isLoopbackOrigin(headers.origin)) return {}
  return {
    'Access-Control-Allow-Origin': headers.origin,
    'Access-Control-Expose-Headers': 'Date',
    ...(method === 'OPTIONS' && {
      'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, DELETE',
      'Access-Control-Allow-Headers': headers['access-control-request-headers'] ?? '*',
      'Access-Control-Max-Age': '7200',
    }),
  }
}

/** Browsers let any page open a socket: whose page it is, the server has to look at. */
export const mayConnect = ({ headers: { origin, host } }: IncomingMessage) =>
  !origin || isLoopbackOrigin(origin) || origin === `http://${host}`

/** A foreign page can send requests here, even under a name of its own that leads to this machine. */
export const isFromHere = ({ headers, socket }: IncomingMessage) =>
  /^(127\.|::1$|::ffff:127\.)/.test(socket.remoteAddress ?? '') &&
  isLoopbackOrigin(`http://${headers.host}`) &&
  (headers.origin === undefined || isLoopbackOrigin(headers.origin))
