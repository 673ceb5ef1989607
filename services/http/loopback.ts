import type { IncomingMessage } from 'node:http'

const isLoopbackName = (name: string) => /^(localhost|(.+\.)?localhost|127(\.\d{1,3}){3}|\[::1\])$/i.test(name)

const isLoopbackOrigin = (origin: string) => URL.canParse(origin) && isLoopbackName(new URL(origin).hostname)

/** The page's origin when it may read answers from other ports: a dev server on this machine. */
export const readableBy = ({ headers }: IncomingMessage) =>
  headers.origin && isLoopbackOrigin(headers.origin) ? headers.origin : undefined

/** A foreign page can send requests here, even under a name of its own that leads to this machine. */
export const isFromHere = ({ headers, socket }: IncomingMessage) =>
  /^(127\.|::1$|::ffff:127\.)/.test(socket.remoteAddress ?? '') &&
  isLoopbackOrigin(`http://${headers.host}`) &&
  (headers.origin === undefined || isLoopbackOrigin(headers.origin))
