import { File } from 'expo-file-system'
import {
  getPendingResultAsync,
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker'
import { isAndroid } from '../platform'
import { storage } from '../storage/storage'
import { isThere, type LocalFile, removeCopy } from './filePart'

/** Less than full quality also makes Android turn the photo into a JPEG; an iPhone is asked for one. */
const asJpeg = {
  quality: 0.8,
  preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
}

/** Android tells the type of the photo that was picked, not that of the file it made of it. */
const typeOf = ({ uri, mimeType = 'image/jpeg' }: ImagePickerAsset) => {
  if (!isAndroid) return mimeType
  return uri.endsWith('.png') ? 'image/png' : 'image/jpeg'
}

const copies = new Map<string, string>()

/** Whatever is picked gets copied each time. The first copy stands for the others, so that nobody has a photo twice. */
async function firstCopyOf(uri: string) {
  const content = await new File(uri).digest('MD5')
  const first = copies.get(content)
  if (!first || !(await isThere(first))) {
    copies.set(content, uri)
    return uri
  }
  if (uri !== first) removeCopy(uri)
  return first
}

const filesIn = ({ assets }: ImagePickerResult): Promise<readonly LocalFile[]> =>
  Promise.all(
    (assets ?? []).map(async photo => ({
      uri: await firstCopyOf(photo.uri),
      fileName: photo.uri.split('/').at(-1) ?? '',
      contentType: typeOf(photo),
    })),
  )

const askerKey = 'PHOTO_ASKED_BY'

/** Android may end the app while somebody is away for a photo: then its next start finds here who asked for it. */
async function askedBy(asker: string, pick: () => Promise<ImagePickerResult>) {
  if (!isAndroid) return filesIn(await pick())
  await storage.set(askerKey, asker).catch(() => {})
  const picked = await pick()
  await storage.remove([askerKey]).catch(() => {})
  return filesIn(picked)
}

/**
 * Photos from the library, in the order in which they were chosen; none where somebody thought better of it. Some
 * libraries know no limit: there may be more than was asked for.
 */
export const choosePhotos = (most = 1, asker = '') => {
  const several = { allowsMultipleSelection: true, selectionLimit: most, orderedSelection: true }
  return askedBy(asker, () => launchImageLibraryAsync({ ...asJpeg, ...(most > 1 && several) }))
}

/** A photo from the camera, if one was taken, and "denied" where the app may not use it. */
export async function takePhoto(asker = ''): Promise<readonly LocalFile[] | 'denied'> {
  const { granted } = await requestCameraPermissionsAsync()
  return granted ? askedBy(asker, () => launchCameraAsync(asJpeg)) : 'denied'
}

/** Who asked for the photos of the last run, if they said so. */
export const askerOfLastRun = () => storage.get(askerKey)

/** Photos that were picked while the app was ended: Android keeps them for its next start, and gives them once. */
export async function photosOfLastRun(): Promise<readonly LocalFile[]> {
  await storage.remove([askerKey])
  const left = await getPendingResultAsync()
  return left && 'assets' in left ? filesIn(left) : []
}
