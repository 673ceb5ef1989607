import {
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker'
import type { LocalFile } from './filePart'
import { isAndroid } from './platform'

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

const fileIn = ({ assets }: ImagePickerResult): LocalFile | undefined => {
  const photo = assets?.[0]
  return photo && { uri: photo.uri, fileName: photo.uri.split('/').at(-1) ?? '', contentType: typeOf(photo) }
}

/** One photo from the library; nothing where none was chosen. */
export const choosePhoto = async () => fileIn(await launchImageLibraryAsync(asJpeg))

/** One photo from the camera; nothing where none was taken, and "denied" where the app may not use it. */
export async function takePhoto(): Promise<LocalFile | 'denied' | undefined> {
  const { granted } = await requestCameraPermissionsAsync()
  return granted ? fileIn(await launchCameraAsync(asJpeg)) : 'denied'
}
