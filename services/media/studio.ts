// oxlint-disable unicorn/require-post-message-target-origin -- these messages go to threads, not to windows
import { availableParallelism } from 'node:os'
import { Worker } from 'node:worker_threads'
import type { Drawing } from './drawer.ts'

interface Reply {
  readonly id: number
  readonly picture?: Uint8Array
  readonly error?: Error
}

const size = Math.min(4, Math.ceil(availableParallelism() / 2))
const drawers: Worker[] = []
const waiting = new Map<number, (reply: Reply) => void>()
let last = 0

const drawerFor = (n: number) => {
  const place = n % size
  if (!drawers[place]) {
    const drawer = new Worker(new URL('./drawer.ts', import.meta.url), { execArgv: [] })
    drawer.on('message', (reply: Reply) => waiting.get(reply.id)?.(reply))
    drawer.unref()
    drawers[place] = drawer
  }
  return drawers[place]
}

/** Has a picture drawn, several at a time. */
export const draw = (drawing: Drawing) =>
  new Promise<Buffer>((done, fail) => {
    const id = ++last
    waiting.set(id, ({ picture, error }) => {
      waiting.delete(id)
      if (picture) done(Buffer.from(picture.buffer, picture.byteOffset, picture.byteLength))
      else fail(error)
    })
    drawerFor(id).postMessage({ id, drawing })
  })
