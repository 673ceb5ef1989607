import type { IncomingMessage, ServerResponse } from 'node:http'
import { setTimeout as wait } from 'node:timers/promises'
import type { FaultOrder } from '../control/faults.ts'
import type { Services } from '../services.ts'
import { sessionFor } from '../session.ts'
import type { Answer } from './answer.ts'
import { readCall } from './call.ts'
import { dialectOf } from './dialect.ts'
import { isFromHere, openTo } from './loopback.ts'
import { Refusal, forbidden, notFound } from './refusal.ts'
import type { Call, createRouter } from './router.ts'
import type { createWeb } from './web.ts'

const isService = (path: string) => path.startsWith('/api/') || path.startsWith('/services/')
const isControl = (path: string) => path.startsWith('/services/control/')

/** Thrown where the caller is to get no answer at all. */
class Dropped extends Error {}

export const createListener = (
  services: Services,
  find: ReturnType<typeof createRouter>,
  web: ReturnType<typeof createWeb>,
) => {
  const { clock, faults, requests } = services

  /** What the operation answers, unless a test has ordered something else. */
  const work = async (call: Call, { delayMs, held, drop, status, body, decline }: FaultOrder = {}): Promise<Answer> => {
    if (delayMs) await wait(delayMs)
    if (held) await faults.untilReleased()
    if (drop === 'before') throw new Dropped()
    const dialect = dialectOf(call.path, call.headers.accept)
    if (status && body !== undefined) return dialect.write(body, status)
    if (status) return dialect.refuse({ status, code: 'ordered', message: 'This answer was ordered.' })

    const found = find(call.method, call.path)
    if (!found) throw notFound()
    // Time and session are read last: a slowed-down request meets what has changed meanwhile.
    clock.catchUp()
    const session = sessionFor(services, call.path, call.headers)
    const answer = async () => found.answer({ ...call, parts: found.parts, session, decline })
    if (drop !== 'after') return answer()
    // A refusal gets lost like any other answer.
    await answer().catch(() => undefined)
    throw new Dropped()
  }

  const workInSight = async (call: Call): Promise<Answer> => {
    const { method, path, query, headers, body } = call
    const user = sessionFor(services, path, headers)?.user?.metadata.username as string | undefined
    const entry = requests.add({ at: clock.iso(), method, path, query, body, user })
    try {
      const answer = await work(call, faults.take(method, path, { ...query, body }))
      entry.status = answer.status
      return answer
    } catch (error) {
      if (!(error instanceof Dropped)) entry.status = error instanceof Refusal ? error.status : 500
      throw error
    }
  }

  const serve = async (request: IncomingMessage, url: URL): Promise<Answer> => {
    const path = url.pathname
    try {
      if (!isControl(path)) return await workInSight(await readCall(services, request, url))
      if (!isFromHere(request)) throw forbidden()
      return await work(await readCall(services, request, url))
    } catch (error) {
      if (error instanceof Dropped) throw error
      const dialect = dialectOf(path, request.headers.accept)
      if (error instanceof Refusal) return dialect.refuse(error)
      console.error(error)
      return dialect.refuse({ status: 500, code: 'internal', message: 'The service failed.' })
    }
  }

  const answerTo = (request: IncomingMessage): Answer | Promise<Answer> => {
    if (request.method === 'OPTIONS') return { status: 204, headers: {} }
    const url = new URL(request.url ?? '/', 'http://localhost')
    // A few pages of the web site are not the app's.
    const isServed = isService(url.pathname) || find('GET', url.pathname)
    return isServed ? serve(request, url) : web(url.pathname, request.headers)
  }

  return async (request: IncomingMessage, response: ServerResponse) => {
    try {
      const { status, headers, body } = await answerTo(request)
      // Encoding a long text takes time, so it happens once, not again for its length.
      const content = typeof body === 'string' ? Buffer.from(body) : body
      response.writeHead(status, {
        'X-Content-Type-Options': 'nosniff',
        Vary: 'Origin, Accept-Encoding',
        ...headers,
        ...openTo(request),
        Date: new Date(clock.now()).toUTCString(),
        ...(content && { 'Content-Length': content.length }),
      })
      response.end(request.method === 'HEAD' ? undefined : content)
    } catch (error) {
      if (!(error instanceof Dropped)) console.error(error)
      // Browsers repeat a request whose connection ends without a word; what is no HTTP leaves it at one.
      request.socket.end('No answer', () => request.socket.destroy())
    }
  }
}
