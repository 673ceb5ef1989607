import type { IncomingMessage, ServerResponse } from 'node:http'
import { setTimeout as wait } from 'node:timers/promises'
import type { FaultOrder } from '../control/faults.ts'
import type { Services } from '../services.ts'
import { sessionFor } from '../session.ts'
import type { Answer } from './answer.ts'
import { decodeBody, readBody, readQuery } from './body.ts'
import { dialectOf } from './dialect.ts'
import { isFromHere, readableBy } from './loopback.ts'
import { Refusal, forbidden, notFound } from './refusal.ts'
import type { Call, createRouter } from './router.ts'
import type { createWeb } from './web.ts'

const isService = (path: string) => path.startsWith('/api/') || path.startsWith('/services/')
const isControl = (path: string) => path.startsWith('/services/control/')

/** Pages of a dev server on another port may read the answers, and the services' time with them. */
const openTo = (origin: string, request: IncomingMessage) => ({
  'Access-Control-Allow-Origin': origin,
  'Access-Control-Expose-Headers': 'Date',
  ...(request.method === 'OPTIONS' && {
    'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, DELETE',
    'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
    'Access-Control-Max-Age': '7200',
  }),
})

/** The address of this server as the caller wrote it: an emulator reaches it under another name. */
const originOf = ({ headers, socket }: IncomingMessage) => {
  const host = headers.host ?? ''
  return `http://${/^[\w.-]+(:\d+)?$|^\[[\da-f:]+\](:\d+)?$/i.test(host) ? host : `localhost:${socket.localPort}`}`
}

class Dropped extends Error {}

export const createListener = (
  services: Services,
  find: ReturnType<typeof createRouter>,
  web: ReturnType<typeof createWeb>,
) => {
  const { clock, faults, requests } = services

  const work = async (call: Call, fault: FaultOrder | undefined): Promise<Answer> => {
    const dialect = dialectOf(call.path, call.headers.accept)
    if (fault?.delayMs) await wait(fault.delayMs)
    clock.catchUp()
    if (fault?.drop === 'before') throw new Dropped()
    if (fault?.status !== undefined) {
      const { status, body } = fault
      if (body !== undefined) return dialect.write(body, status)
      return dialect.refuse({ status, code: 'ordered', message: 'This answer was ordered.' })
    }
    const found = find(call.method, call.path)
    if (!found) throw notFound()
    // Who asks is read last, since a slowed-down request must not write back what has changed meanwhile.
    const session = sessionFor(services, call.path, call.headers)
    const answer = await found.answer({ ...call, parts: found.parts, session })
    if (fault?.drop === 'after') throw new Dropped()
    return answer
  }

  const serve = async (request: IncomingMessage, path: string, search: URLSearchParams): Promise<Answer> => {
    if (isControl(path) && !isFromHere(request)) throw forbidden()
    const { headers } = request
    const raw = await readBody(request)
    const call: Call = {
      services,
      method: request.method === 'HEAD' ? 'GET' : (request.method ?? 'GET'),
      path,
      parts: {},
      query: readQuery(search),
      headers,
      body: decodeBody(raw, headers['content-type']),
      raw,
      origin: originOf(request),
    }
    if (isControl(path)) return work(call, undefined)

    const user = sessionFor(services, path, headers)?.user?.metadata.username as string | undefined
    const entry = requests.add({ at: clock.iso(), method: call.method, path, query: call.query, body: call.body, user })
    const fault = faults.take(call.method, path, { ...call.query, body: call.body })
    try {
      const answer = await work(call, fault)
      entry.status = answer.status
      return answer
    } catch (error) {
      if (!(error instanceof Dropped)) entry.status = error instanceof Refusal ? error.status : 500
      throw error
    }
  }

  const answerTo = async (request: IncomingMessage): Promise<Answer> => {
    const { pathname: path, searchParams } = new URL(request.url ?? '/', 'http://localhost')
    if (!isService(path)) return web(path, request.headers)
    try {
      return await serve(request, path, searchParams)
    } catch (error) {
      const dialect = dialectOf(path, request.headers.accept)
      if (error instanceof Refusal) return dialect.refuse(error)
      if (error instanceof Dropped) throw error
      console.error(error)
      return dialect.refuse({ status: 500, code: 'internal', message: 'The service failed.' })
    }
  }

  return async (request: IncomingMessage, response: ServerResponse) => {
    try {
      const page = readableBy(request)
      const open = page ? openTo(page, request) : {}
      const { status, headers, body }: Answer =
        request.method === 'OPTIONS' ? { status: 204, headers: {} } : await answerTo(request)
      // Encoding a long text takes time, so it happens once, not again for its length.
      const content = typeof body === 'string' ? Buffer.from(body) : body
      response.writeHead(status, {
        'X-Content-Type-Options': 'nosniff',
        Vary: 'Origin, Accept-Encoding',
        ...headers,
        ...open,
        Date: new Date(clock.now()).toUTCString(),
        ...(content && { 'Content-Length': content.length }),
      })
      response.end(request.method === 'HEAD' ? undefined : content)
    } catch {
      request.socket.destroy()
    }
  }
}
