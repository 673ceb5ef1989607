// oxlint-disable unicorn/require-post-message-target-origin -- these messages go to threads, not to windows
import { parentPort } from 'node:worker_threads'
import type { Image } from '../records.ts'

export type Drawing = NonNullable<Image['drawing']>

const draw = async (drawing: Drawing): Promise<Buffer> => {
  switch (drawing[0]) {
    case 'plant':
      return (await import('../pictures/plant.ts')).plantPicture(drawing[1], drawing[2])
    case 'portrait':
      return (await import('../pictures/portrait.ts')).portraitPicture(drawing[1])
    case 'scene':
      return (await import('../pictures/scene.ts')).scenePicture(drawing[1])
  }
}

/** Runs beside the server: drawing takes far longer than any answer may. */
parentPort?.on('message', async ({ id, drawing }: { id: number; drawing: Drawing }) => {
  try {
    parentPort!.postMessage({ id, picture: await draw(drawing) })
  } catch (error) {
    parentPort!.postMessage({ id, error })
  }
})
