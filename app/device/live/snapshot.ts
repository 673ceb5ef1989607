import { File, Paths } from 'expo-file-system'
import { within } from '../../domain/within.ts'
import { now } from '../clock'
import type { LocalFile } from '../media/filePart'
import { accepted, loadEngine } from './agora.ts'

/** In milliseconds; the engine itself waits for a picture for one second. */
const patience = 5000

/**
 * A photo of what this device's camera shows in the call. The engine takes it: a view of the camera that the phone
 * captures can come out black.
 */
export async function takeSnapshot(): Promise<LocalFile> {
  const engine = await loadEngine()
  const fileName = `plant-${now()}.jpg`
  const { uri } = new File(Paths.cache, fileName)
  let stopHearing = () => {}
  const isTaken = new Promise<void>((resolve, reject) => {
    const end = (...[, , , , , error]: [unknown, number, string, number, number, number]) =>
      error ? reject(new Error(`The video engine took no photo: ${error}`)) : resolve()
    engine.addListener('onSnapshotTaken', end)
    stopHearing = () => engine.removeListener('onSnapshotTaken', end)
  })
  try {
    accepted(engine.takeSnapshot(0, decodeURI(uri.replace('file://', ''))))
    await within(patience, isTaken)
  } finally {
    stopHearing()
  }
  return { uri, fileName, contentType: 'image/jpeg' }
}
