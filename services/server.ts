import { createServer } from 'node:http'
import { type AddressInfo, isIPv6 } from 'node:net'
import { resolve } from 'node:path'
import { routes, waitingSteps } from './areas.ts'
import { createClock } from './clock.ts'
import { createFaults } from './control/faults.ts'
import { createRequestLog } from './control/requests.ts'
import { createListener } from './http/listener.ts'
import { createRouter } from './http/router.ts'
import { createWeb } from './http/web.ts'
import { createChannels } from './realtime/channels.ts'
import { createSockets } from './realtime/sockets.ts'
import { standInForHosts } from './realtime/standIns.ts'
import { seed } from './seed/seed.ts'
import type { Services } from './services.ts'
import { createStore } from './store.ts'

export interface ServerOptions {
  /** 0 takes any free port. */
  readonly port?: number
  readonly host?: string
  /** The folder of the web build. */
  readonly webRoot?: string
  /** Where the data outlive the server. Without it every start has fresh ones, in memory. */
  readonly dataFile?: string
  /** After so much silence, in milliseconds, a device on a channel is taken for lost. */
  readonly silentMs?: number
}

/** How a browser on this machine writes the host. */
const nameOf = (host: string) => {
  if (host === '0.0.0.0' || host === '::') return 'localhost'
  return isIPv6(host) ? `[${host}]` : host
}

/** Starts all services behind one address. */
export const startServices = async ({
  port = 3000,
  host = '127.0.0.1',
  webRoot = 'dist',
  dataFile,
  silentMs,
}: ServerOptions = {}) => {
  const store = createStore(dataFile)
  const services: Services = {
    store,
    clock: createClock(() => waitingSteps(services)),
    faults: createFaults(),
    requests: createRequestLog(),
    channels: createChannels(),
    sockets: createSockets(silentMs),
  }
  if (store.all('users').length === 0) seed(services)
  standInForHosts(services)

  // Some steps are waited for by people who ask nothing meanwhile, such as the end of an auction in a show.
  const ticking = setInterval(services.clock.catchUp, 250).unref()

  const web = createWeb(resolve(webRoot))
  const server = createServer(createListener(services, createRouter(routes), web))
  // A request may have changed who is on air.
  server.on('request', (_, response) => response.on('close', () => standInForHosts(services)))
  server.on('upgrade', (request, connection, head) => services.sockets.accept(services, request, connection, head))
  // Callers close what they no longer use. Closed from here, a connection could end under a request on its way.
  server.keepAliveTimeout = 0
  await new Promise<void>((done, fail) => {
    server.once('error', fail)
    server.listen(port, host, done)
  })
  const { port: taken } = server.address() as AddressInfo

  return {
    url: `http://${nameOf(host)}:${taken}`,
    close: async () => {
      clearInterval(ticking)
      services.sockets.cut()
      server.closeAllConnections()
      await new Promise(done => server.close(done))
      store.close()
    },
  }
}
