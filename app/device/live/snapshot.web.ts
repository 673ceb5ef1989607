import type { LocalFile } from '../media/filePart'
import { ownView } from './webCall/ownView.ts'

/** A photo of this device's own picture, as the page shows it. */
export async function takeSnapshot(): Promise<LocalFile> {
  const view = ownView.current
  if (!view?.videoWidth) throw new Error('There is no picture of this device')
  // A tile shows the middle of what the camera sees.
  const scale = Math.max(view.clientWidth / view.videoWidth, view.clientHeight / view.videoHeight)
  const [width, height] = [view.clientWidth / scale, view.clientHeight / scale]
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const [left, top] = [(view.videoWidth - width) / 2, (view.videoHeight - height) / 2]
  canvas.getContext('2d')!.drawImage(view, left, top, width, height, 0, 0, width, height)
  const photo = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 0.9))
  if (!photo) throw new Error('The browser made no photo')
  return { uri: URL.createObjectURL(photo), fileName: 'plant.jpg', contentType: 'image/jpeg' }
}
