import { fileBody, type LocalFile } from './filePart'

/** A copy of a photo whose longer side has so many pixels, and nothing where it has no more than that. */
export async function shrink({ uri, fileName, contentType }: LocalFile, most: number): Promise<LocalFile | undefined> {
  // Every browser turns upright what a page shows, but not whatever else it reads.
  const image = new Image()
  await new Promise((onload, onerror) => Object.assign(image, { onload, onerror, src: uri }))
  const { naturalWidth, naturalHeight } = image
  const scale = most / Math.max(naturalWidth, naturalHeight)
  if (scale >= 1) return undefined
  const size = { width: Math.round(naturalWidth * scale), height: Math.round(naturalHeight * scale) }
  const canvas = Object.assign(document.createElement('canvas'), size)
  const pen = canvas.getContext('2d')!
  pen.imageSmoothingQuality = 'high'
  pen.drawImage(image, 0, 0, size.width, size.height)
  const photo = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, contentType, 0.85))
  return photo ? { uri: URL.createObjectURL(photo), fileName, contentType } : undefined
}

export const sizeOf = async (file: LocalFile) => (await fileBody(file)).size

export const forget = ({ uri }: LocalFile) => URL.revokeObjectURL(uri)
