import { File } from 'expo-file-system'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { type LocalFile, removeCopy } from './filePart'

/** A copy of a photo whose longer side has so many pixels, and nothing where it has no more than that. */
export async function shrink({ uri, fileName, contentType }: LocalFile, most: number): Promise<LocalFile | undefined> {
  // The phone turns it upright, and fills no memory with what is left out.
  const photo = ImageManipulator.manipulate(uri, { maxWidth: most, maxHeight: most })
  try {
    const image = await photo.renderAsync()
    try {
      if (Math.max(image.width, image.height) < most) return undefined
      const format = contentType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG
      const saved = await image.saveAsync({ format, compress: 0.85 })
      return { uri: saved.uri, fileName, contentType }
    } finally {
      image.release()
    }
  } finally {
    photo.release()
  }
}

export const sizeOf = async ({ uri }: LocalFile) => new File(uri).size

export const forget = ({ uri }: LocalFile) => removeCopy(uri)
