import type { IncomingMessage } from 'node:http'
import type { Services } from '../services.ts'
import { decodeBody, readBody, readQuery } from './body.ts'
import type { Call } from './router.ts'

/** The address of this server as the caller wrote it: an emulator reaches it under another name. */
export const originOf = ({ headers, socket }: IncomingMessage) => {
  const host = headers.host ?? ''
  return `http://${/^[\w.-]+(:\d+)?$|^\[[\da-f:]+\](:\d+)?$/i.test(host) ? host : `localhost:${socket.localPort}`}`
}

export const readCall = async (services: Services, request: IncomingMessage, url: URL): Promise<Call> => {
  const { method = 'GET', headers } = request
  const raw = await readBody(request)
  return {
    services,
    method: method === 'HEAD' ? 'GET' : method,
    path: url.pathname,
    parts: {},
    query: readQuery(url.searchParams),
    headers,
    body: await decodeBody(raw, headers['content-type']),
    raw,
    origin: originOf(request),
  }
}
